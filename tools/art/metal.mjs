// Metal as ink draws it, and the shapes of which things are built.
import { ink } from './palette.mjs';
import { short } from './shapes.mjs';

/** A colour between two others, each as #rrggbb. */
export function mix(from, to, share) {
    const channel = (colour, i) => parseInt(colour.slice(1 + 2 * i, 3 + 2 * i), 16);
    const mixed = [0, 1, 2].map((i) => Math.round(channel(from, i) * (1 - share) + channel(to, i) * share));
    return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** A gradient from top to bottom (`across`: from left to right) through colours at equal distances. */
export function gradient(id, colours, across = false) {
    const stops = colours.map((colour, i) => `<stop offset="${short(i / (colours.length - 1))}" stop-color="${colour}"/>`).join('');
    return `<linearGradient id="${id}" x1="0" y1="0" x2="${across ? 1 : 0}" y2="${across ? 0 : 1}">${stops}</linearGradient>`;
}

/** Polished metal: the sky above, the horizon as a dark line, the ground. */
export const polished = (colour) =>
    [mix(colour, '#ffffff', 0.75), colour, mix(colour, '#08090d', 0.62), mix(colour, '#08090d', 0.2), mix(colour, '#ffffff', 0.35)];

export function metals(accent) {
    const steel = '#B4BCCB';
    return [['steel', steel], ['accent', accent], ['iron', '#4A5060']]
        .map(([id, colour]) => gradient(id, polished(colour)) + gradient(`${id}-across`, polished(colour), true)).join('');
}

export const line = `stroke="${ink[950]}" stroke-width="3" stroke-linejoin="round"`;
export const box = (x, y, width, height, fill, radius = 4) =>
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="url(#${fill})" ${line}/>`;
export const disc = (x, y, radius, fill) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${line}/>`;
export const each = (count, draw) => Array.from({ length: count }, (_, i) => draw(i)).join('');

/** A bent pipe: ink, metal, and the light along its upper side. */
export const pipe = (path, width, colour) => `<g fill="none" stroke-linecap="round">`
    + `<path d="${path}" stroke="${ink[950]}" stroke-width="${width + 5}"/>`
    + `<path d="${path}" stroke="${mix(colour, '#08090d', 0.35)}" stroke-width="${width}"/>`
    + `<path d="${path}" stroke="${colour}" stroke-width="${width * 0.6}" transform="translate(-1.5 -1.5)"/>`
    + `<path d="${path}" stroke="#fff" stroke-width="${width * 0.2}" transform="translate(-2.5 -2.5)"/></g>`;
