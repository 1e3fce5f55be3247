// What players win and own besides characters and cars, as it stands in the frames of icons.
import { cold, ink, neon, paper, rarities, sodium } from './palette.mjs';
import { frame, middle, centre, width } from './frames.mjs';
import { cutOut } from './shapes.mjs';
import { cashMark, neonMark } from './icons.mjs';
import { outline } from './outlines.mjs';
import { drawTuningPart, tuningParts } from './tuning.mjs';

// A can of additive; its size and stripe tell how strong it is.
function powerUp(fonts, letter, size, colour) {
    const [x, y, w, h] = [width / 2 - size * 0.36, 100 - size / 2, size * 0.72, size];
    const shoulder = y + h * 0.16;
    return `<path d="M${x},${shoulder} L${x + w * 0.3},${y} H${x + w * 0.7} L${x + w},${shoulder} V${y + h} H${x}Z" fill="${ink[500]}"/>`
        + `<rect x="${x + 6}" y="${y + h * 0.3}" width="${w - 12}" height="${h * 0.5}" fill="${colour}"/>`
        + `<path d="${outline(fonts.numbers, letter, x + w / 2, y + h * 0.7, h * 0.46)}" fill="${ink[950]}"/>`;
}

export function drawItems(icons, fonts, save) {
    const [x, y] = [width / 2, 98];
    const put = (name, drawing) => save(`pictures/items/${name}.svg`, frame(drawing, { dotColour: ink[700] }));
    put('cash', cashMark(x, y, 132, sodium, ink[950]));
    put('neon', neonMark(x, y, 136, neon, '#FFC2D8'));
    put('fuel', icons.draw('fuel', x, y, 136, sodium));
    put('ticket', icons.draw('ticket', x, y, 148, paper));
    put('ticket-4', icons.draw('ticket', x, y, 148, rarities[4]));
    put('ticket-5', icons.draw('ticket', x, y, 148, rarities[5]));
    put('music', icons.draw('disc', x, y, 144, cold));
    put('car', cutOut('cars/coupe', x, 112, 240, 180, 4));
    put('garage', icons.draw('garage', x, y, 140, paper));
    put('power-up-small', powerUp(fonts, 'S', 116, paper));
    put('power-up-middle', powerUp(fonts, 'M', 136, cold));
    put('power-up-large', powerUp(fonts, 'L', 156, rarities[4]));

    for (const part of tuningParts) {
        for (const rarity of Object.keys(rarities)) {
            save(`pictures/parts/${part}-${rarity}.svg`, frame(drawTuningPart(part, Number(rarity), middle, centre), { rarity: Number(rarity) }));
        }
    }
}
