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
    return `<path d="M${x},${shoulder} L${x + w * 0.3},${y} H${x + w * 0.7} L${x + w},${shoulder} V${y + h} H${x}Z" fill="${ink[500]}"/>`
        + `<rect x="${x + 6}" y="${y + h * 0.3}" width="${w - 12}" height="${h * 0.5}" fill="${colour}"/>`
        + `<path d="${outline(fonts.numbers, letter, x + w / 2, y + h * 0.7, h * 0.46)}" fill="${ink[950]}"/>`;
}

// Exterior parts by the kind that their identifiers name.
const exteriorIcons = {
    BM: 'material', BP: 'brush', DC: 'sticker', EM: 'crown', EX: 'exhaust', LC: 'headlight', NE: 'neon-tube', NP: 'plate', RD: 'tyre',
    RO: 'car', RS: 'wing', SC: 'suspension', TP: 'tyre', VY: 'paint', WH: 'tyre', WP: 'brush',
};

const [middle, centre] = [width / 2, height / 2];

/** A drawing of content/exterior in a box, turned by `lean` degrees. */
function inlaid(read, name, x, y, w, h, lean = 0, part = '') {
    const text = read(`exterior/${name}.svg`);
    const box = part || text.match(/viewBox="([^"]*)"/)[1];
    const inner = text.slice(text.indexOf('>', text.indexOf('<svg')) + 1, text.lastIndexOf('</svg>'));
    return `<g transform="rotate(${lean} ${x} ${y})"><svg x="${x - w / 2}" y="${y - h / 2}" width="${w}" height="${h}" viewBox="${box}">${inner}</svg></g>`;
}

function glow(id, x, y, rx, ry, colours) {
    const stops = colours.map((colour, i) => `<stop offset="${i / Math.max(colours.length - 1, 1)}" stop-color="${colour}"/>`).join('');
    return `<linearGradient id="${id}">${stops}</linearGradient><filter id="${id}-soft" x="-50%" y="-100%" width="200%" height="300%">`
        + `<feGaussianBlur stdDeviation="${ry * 0.45}"/></filter>`
        + `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#${id})" filter="url(#${id}-soft)"/>`;
}

/** What a row of content/exterior/parts.xml says of a part: its attributes and those below it. */
function exteriorRow(read, id) {
    const text = read('exterior/parts.xml');
    const start = text.indexOf(`id="${id}"`);
    if (start < 0) return {};
    const kind = text.slice(text.lastIndexOf('<', start) + 1, start).trim();
    const short = text.indexOf('/>', start), long = text.indexOf(`</${kind}>`, start);
    const next = text.indexOf('id="', start + 4);
    const end = long > 0 && (next < 0 || long < next) ? long : short;
    return Object.fromEntries([...text.slice(start, end).matchAll(/(\w+)="([^"]*)"/g)].map(([, key, value]) => [key, value]));
}

/** The part as it looks on a car, for those whose look says more than a sign; else nothing. */
function partOnCar(kind, row, read) {
    const car = (wishes, w, h, edge = 4, y = centre) => cutOut(`cars/coupe${wishes}`, middle, y, w, h, edge);
    switch (kind) {
    case 'VY': {
        const tint = row.isUseColorDecal || row.isUseColorTiledDecal ? `;tint=f6f2e7,101219,ff9a3d` : '';
        return car(`;view=above;paint=${row.rgb.includes('cherry') ? '1b2147' : 'b3152c'};vinyl=${row.rgb}${tint}${row.tiledLevel ? ';tiles=5' : ''}`, 252, 172);
    }
    case 'BP': {
        const colour = JSON.parse(read(`exterior/${row.m_Material}.json`))._Color2.slice(1, 7);
        return car(`;view=fender;paint=${colour === '000000' ? '14151b' : colour}`, 216, 150);
    }
    case 'NE':
        return glow('neon', middle, 134, 104, 20, row.NeonColor.split(' ')) + car(';view=side;paint=101219', 230, 88, 2, 96);
    case 'LC': {
        const lamp = (x) => `<radialGradient id="l${x}"><stop offset="0" stop-color="#fff"/><stop offset=".18" stop-color="${row.lightColor}"/>`
            + `<stop offset="1" stop-color="${row.flareColor}" stop-opacity="0"/></radialGradient><circle cx="${x}" cy="100" r="62" fill="url(#l${x})"/>`;
        return car(';view=nose;paint=101219', 226, 150, 2, 104) + lamp(middle - 74) + lamp(middle + 74);
    }
    case 'NP': return inlaid(read, JSON.parse(read(`exterior/${row.m_Material}.json`))._MainTex, middle, centre, 216, 108, -6);
    case 'EM': return inlaid(read, row.m_Sprite, middle, centre, 148, 148);
    case 'DC': return inlaid(read, row.m_texture2D, middle, centre, 236, 60, -5, '232 6 560 116');   // the upper edge of the window
    default: return '';
    }
}

/**
 * A photograph of each exterior part that `hasModel`, or of a car that wears it, taken by the content builder. Of the others their
 * kind, and before it the first letter of their own name: 車高「峠仕様」 shows 峠.
 */
export function drawExteriorParts(parts, icons, fonts, hasModel, read, save) {
    for (const { _thumbnailId: name, _rarity: rarity, _nameMulti: names } of parts) {
        const kind = name.split('_').at(-2);
        const row = exteriorRow(read, name);
        const shown = hasModel(name) ? cutOut(`parts/${name}`, middle, centre, 213, 164, 4) : Object.keys(row).length ? partOnCar(kind, row, read) : '';
        if (shown) {
            save(`pictures/exterior/${name}.svg`, frame(shown, ink[950]));
            continue;
        }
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
