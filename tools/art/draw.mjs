// Draws everything that is made from packages rather than by hand: node draw.mjs CONTENT OUT
// CONTENT is the folder people write in; OUT receives further sources for the content builder.
import fs from 'node:fs';
import path from 'node:path';
import os from 'node:os';
import { drawCharacters } from './characters.mjs';
import { drawIcons } from './icons.mjs';
import { drawMarks } from './marks.mjs';
import { barlow, openFonts } from './outlines.mjs';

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
const read = (name) => JSON.parse(fs.readFileSync(path.join(content, name), 'utf8'));

const scratch = fs.mkdtempSync(path.join(os.tmpdir(), 'art-'));
const black = barlow(900, scratch);
save('fonts/BarlowCondensed-BlackItalic.ttf', black);
save('fonts/BarlowCondensed-BoldItalic.ttf', barlow(700, scratch));
fs.rmSync(scratch, { recursive: true });

const fonts = openFonts(black);
drawIcons(read('pictures/icons.json'), save);
drawMarks(fonts, save);
drawCharacters(read('pictures/cast.json'), save);

for (const entry of fs.readdirSync(out, { recursive: true, withFileTypes: true })) {
    const file = path.join(entry.parentPath ?? entry.path, entry.name);
    if (entry.isFile() && !drawn.has(file)) {
        fs.unlinkSync(file);
    }
}
