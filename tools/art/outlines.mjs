// Text as outlines, so that a picture looks the same whatever fonts a machine has.
import fs from 'node:fs';
import { execFileSync } from 'node:child_process';
import opentype from 'opentype.js';
import { short } from './shapes.mjs';

const packaged = new URL('./node_modules/@fontsource/barlow-condensed/files/', import.meta.url);
const installed = '/usr/share/fonts/opentype/mplus/';

const parse = (bytes) => opentype.parse(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.length));

/** Barlow Condensed Italic as the bytes of a .ttf file. `folder` holds the two files that the conversion needs. */
export function barlow(weight, folder) {
    const packed = `${folder}/barlow-${weight}.woff2`;
    fs.copyFileSync(new URL(`barlow-condensed-latin-${weight}-italic.woff2`, packaged), packed);
    execFileSync('woff2_decompress', [packed]);
    return fs.readFileSync(`${folder}/barlow-${weight}.ttf`);
}

export function openFonts(barlowBlack) {
    return { numbers: parse(barlowBlack), japanese: parse(fs.readFileSync(`${installed}Mplus1-Black.otf`)) };
}

/** The path data of a text whose middle stands at x on the base line y. `spacing`: pixels added after each letter. */
export function outline(font, text, x, y, size, spacing = 0) {
    const width = font.getAdvanceWidth(text, size) + spacing * (text.length - 1);
    const path = font.getPath(text, x - width / 2, y, size, { letterSpacing: spacing / size });
    const points = (command) => [command.x1, command.y1, command.x2, command.y2, command.x, command.y].filter((value) => value !== undefined);
    return path.commands.map((command) => command.type + points(command).map(short).join(' ')).join('');
}
