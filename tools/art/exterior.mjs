// Exterior parts in the frames of icons: photographed by themselves, or as they look on a car.
import { centre, frame, height, middle, width } from './frames.mjs';
import { headline } from './outlines.mjs';
import { ink, paper, rarities } from './palette.mjs';
import { cutOut, edged, photograph } from './shapes.mjs';
import { drawWheel } from './wheels.mjs';

// Exterior parts by the kind that their identifiers name.
const exteriorIcons = {
    BM: 'material', BP: 'brush', DC: 'sticker', EM: 'crown', EX: 'exhaust', LC: 'headlight', NE: 'neon-tube', NP: 'plate', RD: 'tyre',
    RO: 'car', RS: 'wing', SC: 'suspension', TP: 'tyre', VY: 'paint', WH: 'tyre', WP: 'brush',
};

/** What a drawing of content/exterior consists of. */
function opened(read, name) {
    const text = read(`exterior/${name}.svg`);
    return { box: text.match(/viewBox="([^"]*)"/)[1], inner: text.slice(text.indexOf('>', text.indexOf('<svg')) + 1, text.lastIndexOf('</svg>')) };
}

/** Such a drawing in a box, turned by `lean` degrees. */
function inlaid(read, name, x, y, w, h, lean = 0, part = '') {
    const { box: whole, inner } = opened(read, name);
    const box = part || whole;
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

/** A flat drawing as a badge of metal, as thick as a finger. */
function chrome(drawing) {
    const sheet = (fill, shift) => `<g transform="translate(${shift / 2} ${shift})"><rect width="${width}" height="${height}" fill="${fill}" mask="url(#badge)"/></g>`;
    return `<mask id="badge">${drawing}</mask><linearGradient id="chrome" x2=".25" y2="1"><stop offset=".1" stop-color="#fff"/><stop offset=".42" stop-color="#9FB0CC"/>`
        + '<stop offset=".5" stop-color="#2A2E3B"/><stop offset=".56" stop-color="#7F8798"/><stop offset=".85" stop-color="#F6F2E7"/></linearGradient>'
        + [8, 6, 4, 2].map((shift) => sheet(ink[800], shift)).join('') + sheet('url(#chrome)', 0);
}

/** The upper edge of a windscreen at night. */
function windscreen() {
    return `<linearGradient id="glass" x2=".3" y2="1"><stop offset="0" stop-color="#0B0F1E"/><stop offset="1" stop-color="#33508A"/></linearGradient>`
        + `<g transform="rotate(-5 ${middle} ${centre})"><path d="M22,34 Q${middle},20 239,34 L252,160 Q${middle},148 9,160Z" fill="url(#glass)"/>`
        + '<path d="M150,152 L196,28 L222,31 L186,153Z M120,151 L168,27 L180,27 L134,151Z" fill="#fff" opacity=".13"/>'
        + `<path d="M22,34 Q${middle},20 239,34" fill="none" stroke="#B3152C" stroke-width="12"/></g>`;
}

const twill = '<pattern id="weave" width="12" height="12" patternUnits="userSpaceOnUse" patternTransform="rotate(20)"><rect width="12" height="12" fill="#15171E"/>'
    + '<path d="M0,0 H6 V3 H0Z M3,3 H9 V6 H3Z M6,6 H12 V9 H6Z M9,9 H12 V12 H9Z M0,9 H3 V12 H0Z" fill="#7D8496"/></pattern>';

// Chips of carbon, pressed together as they fell.
const forged = '<pattern id="weave" width="120" height="120" patternUnits="userSpaceOnUse"><rect width="120" height="120" fill="#2A2E3B"/>'
    + Array.from({ length: 150 }, (_, i) => {
        const fallen = (seed, range) => Math.floor((Math.abs(Math.sin(i * 12.9898 + seed) * 43758.5453) % 1) * range);
        const place = `translate(${fallen(1, 120)} ${fallen(2, 120)}) rotate(${fallen(3, 180)})`;
        return `<path d="M-10,-5 L8,-6 L11,3 L-7,6Z" fill="${['#0F1116', '#2F333F', '#5F6678', '#A3AABA'][fallen(4, 4)]}" transform="${place}"/>`;
    }).join('') + '</pattern>';

/** A bonnet of carbon: the weave, the shadows of a white one, the reflections of a black one. */
function carbon(pattern) {
    const bonnet = (paint) => photograph(`parts/PRT_CAR_00000003_HD_00000001;paint=${paint}`, middle, centre, 250, 186);
    return `${pattern}<filter id="white"><feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 0 0 0 1 0"/></filter>`
        + `<mask id="bonnet"><g filter="url(#white)">${bonnet('f6f2e7')}</g></mask><g style="isolation:isolate">`
        + `<rect width="${width}" height="${height}" fill="url(#weave)" mask="url(#bonnet)"/>`
        + `<g style="mix-blend-mode:multiply">${bonnet('f6f2e7')}</g><g style="mix-blend-mode:screen" opacity=".5">${bonnet('101116')}</g></g>`;
}

// How high a car stands above the road, and how far its wheels lean, in degrees; more than it does, so that it can be seen.
const stances = {
    PRT_COMMON_SC_00000001: { height: 34, lean: 0 },
    PRT_COMMON_SC_00000002: { height: 24, lean: 3 },
    PRT_COMMON_SC_00000003: { height: 10, lean: 5 },
    PRT_COMMON_SC_00000004: { height: 19, lean: 22 },
};

/** A car from ahead on its wheels. */
function drawStance({ height: above, lean }) {
    const road = 172, bottom = road - above;
    const wheel = (side) => `<g transform="translate(${middle + side * 84} ${road}) rotate(${-side * lean})"><rect x="-18" y="-74" width="36" height="74" rx="7" fill="#1B1D25"/>`
        + [-9, 0, 9].map((x) => `<path d="M${x},-74 V0" stroke="#4A5060" stroke-width="3"/>`).join('') + '</g>';
    return wheel(-1) + wheel(1) + `<clipPath id="nose"><path d="M20,0 H241 V${bottom - 40} Q241,${bottom} 215,${bottom} H46 Q20,${bottom} 20,${bottom - 40}Z"/></clipPath>`
        + `<g clip-path="url(#nose)">${photograph('cars/coupe;view=nose;paint=b3152c', middle, bottom - 73, 220, 146)}</g>`;
}

// From their shadows to their lights.
const wheelPaints = {
    'wheel-burnt-blue': ['#05060F', '#16267F', '#2F62F0', '#8F6BFF', '#FFC98A', '#FFFFFF'],
    'wheel-smoked-silver': ['#0A0A0C', '#4A4D55', '#9A9EA8', '#D9DDE6', '#FFFFFF'],
};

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
    case 'EM': return edged(chrome(inlaid(read, row.m_Sprite, middle, centre, 148, 148)), 4);
    case 'DC': return edged(windscreen(), 4) + inlaid(read, row.m_texture2D, middle, 78, 240, 68, -5, '232 6 560 116');   // its upper edge
    case 'SC': return edged(drawStance(stances[row.id]), 4);
    case 'BM': return edged(carbon(row.m_Material === 'material-twill' ? twill : forged), 4);
    case 'TP': {
        const { box, inner } = opened(read, row.m_texture2D);
        const print = { drawing: inner, box: box.split(' ').map(Number), count: Number(row.tileCount ?? 1) };
        return edged(drawWheel('parts/PRT_COMMON_WH_00000001', middle, 148, 190, { print }), 4);
    }
    case 'RD': return edged(drawWheel('parts/PRT_COMMON_WH_00000002', middle, centre, 172, { sticker: inlaid(read, row.m_texture2D, 0, 0, 800, 800) }), 4);
    case 'WP': return edged(drawWheel('parts/PRT_COMMON_WH_00000004', middle, centre, 172, { paint: wheelPaints[row.m_Material] }), 4);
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
            save(`pictures/exterior/${name}.svg`, frame(shown, { rarity }));
            continue;
        }
        const title = names[0]._value;
        const letter = title[title.indexOf('「') + 1];
        const drawing = icons.draw(exteriorIcons[kind] ?? 'car', 98, 92, 142, rarities[rarity])
            + headline(fonts.japanese, letter, 136, 172, 108, paper, { edge: 14 });
        save(`pictures/exterior/${name}.svg`, frame(drawing, { rarity }));
    }
}
