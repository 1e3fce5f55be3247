// Exterior parts in the frames of icons: photographed by themselves, or as they look on a car.
import { carbon, carFromAhead, chrome, forged, glow, night, shining, weave, windscreen } from './carParts.mjs';
import { centre, frame, middle } from './frames.mjs';
import { cutOut, edged, photograph } from './shapes.mjs';
import { drawWheel } from './wheels.mjs';

/** What a drawing of content/exterior consists of. */
function opened(read, name) {
    const text = read(`exterior/${name}.svg`);
    return { box: text.match(/viewBox="([^"]*)"/)[1], inner: text.slice(text.indexOf('>', text.indexOf('<svg')) + 1, text.lastIndexOf('</svg>')) };
}

/** Such a drawing in a box, turned by `lean` degrees. */
function inlaid(read, name, x, y, w, h, lean = 0, part = '') {
    const { box: whole, inner } = opened(read, name);
    const box = part || whole;
    return `<g transform="rotate(${lean} ${x} ${y})">`
        + `<svg x="${x - w / 2}" y="${y - h / 2}" width="${w}" height="${h}" viewBox="${box}">${inner}</svg></g>`;
}

/** What a row of content/exterior/parts.xml says of a part: its attributes and those below it. */
function exteriorRow(read, id) {
    const text = read('exterior/parts.xml');
    const start = text.indexOf(`id="${id}"`);
    if (start < 0) throw new Error(`content/exterior/parts.xml has no ${id}, nor is there a model of it`);
    const kind = text.slice(text.lastIndexOf('<', start) + 1, start).trim();
    const short = text.indexOf('/>', start), long = text.indexOf(`</${kind}>`, start);
    const next = text.indexOf('id="', start + 4);
    const end = long > 0 && (next < 0 || long < next) ? long : short;
    return Object.fromEntries([...text.slice(start, end).matchAll(/(\w+)="([^"]*)"/g)].map(([, key, value]) => [key, value]));
}

// How high a car stands above the road, and how far its wheels lean, in degrees; more than it does, so that it can be seen.
const stances = {
    PRT_COMMON_SC_00000001: { height: 34, lean: 0 },
    PRT_COMMON_SC_00000002: { height: 24, lean: 3 },
    PRT_COMMON_SC_00000003: { height: 10, lean: 5 },
    PRT_COMMON_SC_00000004: { height: 19, lean: 22 },
};

// From their shadows to their lights.
const wheelPaints = {
    'wheel-burnt-blue': ['#05060F', '#16267F', '#2F62F0', '#8F6BFF', '#FFC98A', '#FFFFFF'],
    'wheel-smoked-silver': ['#0A0A0C', '#4A4D55', '#9A9EA8', '#D9DDE6', '#FFFFFF'],
};

/** The part as it looks on a car. */
function partOnCar(kind, row, read) {
    const car = (wishes, w, h, edge = 4, y = centre) => cutOut(`cars/coupe${wishes}`, middle, y, w, h, edge);
    switch (kind) {
    case 'VY': {
        const tint = row.isUseColorDecal || row.isUseColorTiledDecal ? `;tint=f6f2e7,101219,ff9a3d` : '';
        const paint = row.rgb.includes('cherry') ? '1b2147' : 'b3152c';
        return car(`;view=above;paint=${paint};vinyl=${row.rgb}${tint}${row.tiledLevel ? ';tiles=5' : ''}`, 252, 172);
    }
    case 'BP': {
        const colour = JSON.parse(read(`exterior/${row.m_Material}.json`))._Color2.slice(1, 7);
        return car(`;view=fender;paint=${colour === '000000' ? '14151b' : colour}`, 216, 150);
    }
    case 'NE':
        return night + glow(middle, 140, 112, 26, row.NeonColor.split(' ')) + car(';view=side;paint=101219', 246, 94, 2, 98);
    case 'LC': {
        const lamp = (x) => `<radialGradient id="l${x}"><stop offset="0" stop-color="#fff"/><stop offset=".2" stop-color="${row.lightColor}"/>`
            + `<stop offset=".45" stop-color="${row.flareColor}" stop-opacity=".6"/>`
            + `<stop offset="1" stop-color="${row.flareColor}" stop-opacity="0"/></radialGradient>`
            + `<circle cx="${x}" cy="102" r="74" fill="url(#l${x})"/>`
            + `<ellipse cx="${x}" cy="102" rx="80" ry="3" fill="${row.flareColor}" opacity=".8"/>`;
        return night + edged(carFromAhead('101219', { height: 20, lean: 0 }), 2) + lamp(middle - 92) + lamp(middle + 92);
    }
    case 'NP': return inlaid(read, JSON.parse(read(`exterior/${row.m_Material}.json`))._MainTex, middle, centre, 216, 108, -6);
    case 'EM': return edged(chrome(inlaid(read, row.m_Sprite, middle, centre, 148, 148)), 4);
    case 'DC': return edged(windscreen(), 4) + inlaid(read, row.m_texture2D, middle, 78, 240, 68, -5, '232 6 560 116');   // its upper edge
    case 'SC': return edged(carFromAhead('b3152c', stances[row.id]), 4);
    case 'BM': return edged(carbon(row.m_Material === 'material-forged' ? forged : weave), 4);
    case 'TP': {
        const { box, inner } = opened(read, row.m_texture2D);
        const print = { drawing: inner, box: box.split(' ').map(Number), count: Number(row.tileCount ?? 1) };
        return edged(drawWheel('parts/PRT_COMMON_WH_00000001', middle, 148, 190, { print }), 4);
    }
    case 'RD': {
        const sticker = inlaid(read, row.m_texture2D, 0, 0, 800, 800);
        return edged(drawWheel('parts/PRT_COMMON_WH_00000002', middle, centre, 186, { sticker }), 4);
    }
    case 'WP': return edged(drawWheel('parts/PRT_COMMON_WH_00000004', middle, centre, 190, { paint: wheelPaints[row.m_Material] }), 4);
    default: throw new Error(`nobody knows what parts of the kind ${kind} look like`);
    }
}

/** A part by itself; lamps are switched on. */
function photographed(name, kind) {
    const size = kind === 'BK' ? [244, 164] : [213, 164];
    const photo = photograph(`parts/${name}`, middle, centre, ...size);
    return ['HL', 'TL'].includes(kind) ? night + edged(photo, 3) + shining(photo) : edged(photo, 4);
}

/** A picture of each exterior part. Those that `hasModel` are photographed. */
export function drawExteriorParts(parts, hasModel, read, save) {
    for (const { _thumbnailId: name, _rarity: rarity } of parts) {
        const kind = name.split('_').at(-2);
        const shown = hasModel(name) ? photographed(name, kind) : partOnCar(kind, exteriorRow(read, name), read);
        save(`pictures/exterior/${name}.svg`, frame(shown, { rarity }));
    }
}
