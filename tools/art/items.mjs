// What players win and own besides characters and cars, as it stands in the frames of icons.
import { cold, ink, neon, paper, rarities, sodium } from './palette.mjs';
import { cutOut, dots, svg } from './shapes.mjs';
import { cashMark, neonMark } from './icons.mjs';
import { headline, outline } from './outlines.mjs';

const [width, height] = [261, 192];

const frame = (drawing, dotColour) =>
    svg(width, height, dots(0, 40, width, height - 40, 13, dotColour, { opacity: 0.75 }) + drawing);

// A can of additive; its size and stripe tell how strong it is.
function powerUp(fonts, letter, size, colour) {
    const [x, y, w, h] = [width / 2 - size * 0.36, 100 - size / 2, size * 0.72, size];
    const shoulder = y + h * 0.16;
    return `<path d="M${x},${shoulder} L${x + w * 0.3},${y} H${x + w * 0.7} L${x + w},${shoulder} V${y + h} H${x}Z" fill="${ink[950]}"/>`
        + `<rect x="${x + 6}" y="${y + h * 0.3}" width="${w - 12}" height="${h * 0.5}" fill="${colour}"/>`
        + `<path d="${outline(fonts.numbers, letter, x + w / 2, y + h * 0.7, h * 0.46)}" fill="${ink[950]}"/>`;
}

// Exterior parts by the kind that their identifiers name.
const exteriorIcons = {
    BM: 'material', BP: 'brush', DC: 'sticker', EM: 'crown', EX: 'exhaust', LC: 'headlight', NE: 'neon-tube', NP: 'plate', RD: 'tyre',
    RO: 'car', RS: 'wing', SC: 'suspension', TP: 'tyre', VY: 'paint', WH: 'tyre', WP: 'brush',
};

/**
 * A photograph of each exterior part that `hasModel`, taken by the content builder. Of the others their kind, and before it the
 * first letter of their own name: 塗装「濡れ墨」 shows 濡.
 */
export function drawExteriorParts(parts, icons, fonts, hasModel, save) {
    for (const { _thumbnailId: name, _rarity: rarity, _nameMulti: names } of parts) {
        if (hasModel(name)) {
            save(`pictures/exterior/${name}.svg`, frame(cutOut(`parts/${name}`, width / 2, height / 2, 213, 164, 4), ink[950]));
            continue;
        }
        const kind = name.split('_').at(-2);
        const title = names[0]._value;
        const letter = title[title.indexOf('「') + 1];
        const drawing = icons.draw(exteriorIcons[kind] ?? 'car', 98, 92, 142, rarities[rarity])
            + headline(fonts.japanese, letter, 136, 172, 108, paper, { edge: 14 });
        save(`pictures/exterior/${name}.svg`, frame(drawing, ink[950]));
    }
}

export function drawItems(icons, fonts, save) {
    const [x, y] = [width / 2, 98];
    const put = (name, drawing) => save(`pictures/items/${name}.svg`, frame(drawing, ink[700]));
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

    for (const part of ['engine', 'transmission', 'tyre', 'turbo', 'suspension', 'air-filter']) {
        for (const [rarity, colour] of Object.entries(rarities)) {
            save(`pictures/parts/${part}-${rarity}.svg`, frame(icons.draw(part, x, y, 142, colour), ink[950]));
        }
    }
}
