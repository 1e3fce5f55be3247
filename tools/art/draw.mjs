// Draws everything that is made from packages rather than by hand: node draw.mjs CONTENT OUT
// CONTENT is the folder people write in; OUT receives further sources for the content builder.
import fs from 'node:fs';
import path from 'node:path';
import os from 'node:os';
import { BannerPainter, drawBanners } from './banners.mjs';
import { drawCharacters } from './characters.mjs';
import { drawExteriorParts } from './exterior.mjs';
import { drawHalftones } from './halftones.mjs';
import { IconSet } from './icons.mjs';
import { drawItems } from './items.mjs';
import { copyLicences } from './licences.mjs';
import { drawMarks } from './marks.mjs';
import { drawNight } from './night.mjs';
import { barlow, openFonts } from './outlines.mjs';
import { drawRoads } from './roads.mjs';
import { drawShop } from './shop.mjs';
import { unpackSkies } from './skies.mjs';
import { drawStamps } from './stamps.mjs';
import { drawSwatches } from './swatches.mjs';
import { drawTitle } from './title.mjs';

const [content, out] = process.argv.slice(2);
if (!content || !out) {
    console.error('node draw.mjs CONTENT OUT');
    process.exit(2);
}

const drawn = new Set();
function save(name, bytes) {
    const file = path.join(out, name);
    drawn.add(file);
    fs.mkdirSync(path.dirname(file), { recursive: true });
    fs.writeFileSync(file, bytes);
}
function complaintAbout(text) {
    try {
        JSON.parse(text);
    } catch ({ message }) {
        return message;
    }
}
/// The parser tells the place of some mistakes only; the others are in the first lines about which it complains alike.
function lineOfMistake(text) {
    const [, position] = complaintAbout(text).match(/position (\d+)/) ?? [];
    if (position) return text.slice(0, position).split('\n').length;
    const lines = text.split('\n');
    const hasIt = (_, i) => complaintAbout(lines.slice(0, i + 1).join('\n'))?.startsWith('Unexpected token');
    return lines.findIndex(hasIt) + 1 || lines.length;
}
function read(name) {
    const file = path.join(content, name);
    const text = fs.readFileSync(file, 'utf8');
    const complaint = complaintAbout(text);
    if (!complaint) return JSON.parse(text);
    console.error(`${file}:${lineOfMistake(text)}: ${complaint.replace(/\s+/g, ' ')}`);
    process.exit(1);
}

const scratch = fs.mkdtempSync(path.join(os.tmpdir(), 'art-'));
const black = barlow(900, scratch);
save('fonts/BarlowCondensed-BlackItalic.ttf', black);
save('fonts/BarlowCondensed-BoldItalic.ttf', barlow(700, scratch));
fs.rmSync(scratch, { recursive: true });

const fonts = openFonts(black);
const icons = new IconSet(content, read('pictures/icons.json'));
const cast = read('pictures/cast.json');
const rows = (table) => Object.values(read(`master/${table}.json`)).flat();
icons.save(save);
drawMarks(fonts, save);
drawStamps(fonts, save);
drawCharacters(cast, save);
drawBanners(read('pictures/banners.json'), rows('BgmMaster'), new BannerPainter(cast, fonts), save);
drawHalftones(save);
drawItems(icons, fonts, save);
const readText = (name) => fs.readFileSync(path.join(content, name), 'utf8');
const hasModel = (part) => fs.existsSync(path.join(content, `models/parts/${part}.json`));
drawExteriorParts(rows('ExteriorPartsMaster'), hasModel, readText, save);
drawSwatches(save);
drawTitle(fonts, save);
drawNight(save);
drawRoads(content, save);
drawShop(save);
unpackSkies(save);
copyLicences(save);

// Pictures for the frames of icons are drawn half as large again as they stand there.
for (const folder of ['agents/thumb', 'items', 'parts']) {
    const names = [...drawn].filter((file) => path.dirname(file) === path.join(out, 'pictures', folder));
    const table = Object.fromEntries(names.map((file) => [path.basename(file, '.svg'), { scale: 1.5 }]));
    save(`pictures/${folder}/sprites.json`, JSON.stringify(table));
}

for (const entry of fs.readdirSync(out, { recursive: true, withFileTypes: true })) {
    const file = path.join(entry.parentPath ?? entry.path, entry.name);
    if (entry.isFile() && !drawn.has(file)) {
        fs.unlinkSync(file);
    }
}
