// What exterior parts are shown on or as, where they have no shape of their own.
import { centre, height, middle, width } from './frames.mjs';
import { ink } from './palette.mjs';
import { photograph } from './shapes.mjs';

/** A flat drawing as a badge of metal, as thick as a finger. */
export function chrome(drawing) {
    const sheet = (fill, shift) => `<g transform="translate(${shift / 2} ${shift})">`
        + `<rect width="${width}" height="${height}" fill="${fill}" mask="url(#badge)"/></g>`;
    return `<mask id="badge">${drawing}</mask><linearGradient id="chrome" x2=".25" y2="1"><stop offset=".1" stop-color="#fff"/>`
        + `<stop offset=".42" stop-color="#9FB0CC"/>`
        + '<stop offset=".5" stop-color="#2A2E3B"/><stop offset=".56" stop-color="#7F8798"/><stop offset=".85" stop-color="#F6F2E7"/>'
        + '</linearGradient>'
        + [8, 6, 4, 2].map((shift) => sheet(ink[800], shift)).join('') + sheet('url(#chrome)', 0);
}

/** The upper edge of a windscreen at night. */
export function windscreen() {
    return `<linearGradient id="glass" x2=".3" y2="1"><stop offset="0" stop-color="#0B0F1E"/><stop offset="1" stop-color="#33508A"/>`
        + `</linearGradient>`
        + `<g transform="rotate(-5 ${middle} ${centre})"><path d="M22,34 Q${middle},20 239,34 L252,160 Q${middle},148 9,160Z" fill="url(#glass)"/>`
        + '<path d="M150,152 L196,28 L222,31 L186,153Z M120,151 L168,27 L180,27 L134,151Z" fill="#fff" opacity=".13"/>'
        + `<path d="M22,34 Q${middle},20 239,34" fill="none" stroke="#B3152C" stroke-width="12"/></g>`;
}

export const weave = '<pattern id="weave" width="12" height="12" patternUnits="userSpaceOnUse" patternTransform="rotate(20)">'
    + '<rect width="12" height="12" fill="#15171E"/>'
    + '<path d="M0,0 H6 V6 H0Z M6,6 H12 V12 H6Z" fill="#7D8496"/></pattern>';

// Chips of carbon, pressed together as they fell.
export const forged = '<pattern id="weave" width="120" height="120" patternUnits="userSpaceOnUse"><rect width="120" height="120" fill="#2A2E3B"/>'
    + Array.from({ length: 150 }, (_, i) => {
        const place = `translate(${(i * i * 7 + i * 29) % 120} ${(i * i * 11 + i * 47) % 120}) rotate(${(i * 67) % 180})`;
        const grey = ['#0F1116', '#2F333F', '#5F6678', '#A3AABA'][(i * i * 3 + i) % 7 % 4];
        return `<path d="M-10,-5 L8,-6 L11,3 L-7,6Z" fill="${grey}" transform="${place}"/>`;
    }).join('') + '</pattern>';

/** A bonnet of carbon: the weave, the shadows of a white one, the reflections of a black one. */
export function carbon(pattern) {
    const bonnet = (paint) => photograph(`parts/PRT_CAR_00000003_HD_00000001;paint=${paint}`, middle, centre, 250, 186);
    return `${pattern}<filter id="white"><feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 0 0 0 1 0"/></filter>`
        + `<mask id="bonnet"><g filter="url(#white)">${bonnet('f6f2e7')}</g></mask><g style="isolation:isolate">`
        + `<rect width="${width}" height="${height}" fill="url(#weave)" mask="url(#bonnet)"/>`
        + `<g style="mix-blend-mode:multiply">${bonnet('f6f2e7')}</g><g style="mix-blend-mode:screen" opacity=".5">${bonnet('101116')}</g></g>`;
}

/** A car on its wheels. */
export function carFromAhead(paint, { height: above, lean }) {
    const road = 172, bottom = road - above;
    const wheel = (side) => `<g transform="translate(${middle + side * 84} ${road}) rotate(${-side * lean})">`
        + `<rect x="-18" y="-74" width="36" height="74" rx="7" fill="#1B1D25"/>`
        + [-9, 0, 9].map((x) => `<path d="M${x},-74 V0" stroke="#4A5060" stroke-width="3"/>`).join('') + '</g>';
    return wheel(-1) + wheel(1)
        + `<clipPath id="nose"><path d="M20,0 H241 V${bottom - 40} Q241,${bottom} 215,${bottom} H46 Q20,${bottom} 20,${bottom - 40}Z"/></clipPath>`
        + `<g clip-path="url(#nose)">${photograph(`cars/coupe;view=nose;paint=${paint}`, middle, bottom - 73, 220, 146)}</g>`;
}

/** Light on the road, in its colours from left to right. */
export function glow(x, y, rx, ry, colours) {
    const stops = colours.map((colour, i) => `<stop offset="${i / Math.max(colours.length - 1, 1)}" stop-color="${colour}"/>`).join('');
    return `<linearGradient id="neon">${stops}</linearGradient><filter id="neon-soft" x="-50%" y="-100%" width="200%" height="300%">`
        + `<feGaussianBlur stdDeviation="${ry * 0.45}"/></filter>`
        + `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#neon)" filter="url(#neon-soft)"/>`;
}

// Behind what shines.
export const night = `<radialGradient id="night" r=".62"><stop offset=".45" stop-color="${ink[950]}" stop-opacity=".88"/>`
    + `<stop offset="1" stop-color="${ink[950]}" stop-opacity=".15"/>`
    + `</radialGradient><rect width="${width}" height="${height}" fill="url(#night)"/>`;

/** What the bright red of a picture throws round itself; white has it too. */
export const shining = (picture) => '<filter id="shine" x="-30%" y="-30%" width="160%" height="160%" color-interpolation-filters="sRGB">'
    + '<feColorMatrix values="1 0 0 0 0 0 1 0 0 0 0 0 1 0 0 6 0 0 0 -5"/><feGaussianBlur stdDeviation="9" result="near"/>'
    + '<feMerge><feMergeNode in="near"/><feMergeNode in="near"/><feMergeNode in="near"/></feMerge></filter>'
    + `<g filter="url(#shine)">${picture}</g>`;
