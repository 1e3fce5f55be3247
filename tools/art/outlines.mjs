// Text as outlines, so that a picture looks the same whatever fonts a machine has.
import fs from 'node:fs';
import { execFileSync } from 'node:child_process';
import opentype from 'opentype.js';
import { ink } from './palette.mjs';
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
    const numbers = ({ x1, y1, x2, y2, x: endX, y: endY }) => [x1, y1, x2, y2, endX, endY].filter((number) => number !== undefined);
    return path.commands.map((command) => command.type + numbers(command).map(short).join(' ')).join('');
}

/**
 * A leaning headline that starts at x and shrinks to fit `widest`. `edge`: the width of its dark outline. `upright`: for
 * letters that lean by themselves.
 */
export function headline(font, text, x, y, size, colour, { widest = Infinity, edge = 0, upright = false } = {}) {
    const fitting = size * Math.min(1, widest / font.getAdvanceWidth(text, size));
    const letters = outline(font, text, font.getAdvanceWidth(text, fitting) / 2, 0, fitting);
    const line = edge ? ` stroke="${ink[950]}" stroke-width="${edge}" stroke-linejoin="round" paint-order="stroke"` : '';
    return `<path transform="translate(${x} ${y})${upright ? '' : ' skewX(-12)'}" d="${letters}" fill="${colour}"${line}/>`;
}
