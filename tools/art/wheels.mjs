// Wheels that show what players put on them: a photographed rim within a drawn tyre.
import { ink } from './palette.mjs';
import { photograph, short } from './shapes.mjs';

// Where the face of a rim lies in its square photograph: an ellipse, seen a little from the left.
const face = { x: 0.537, width: 0.415, height: 0.477 };
const rim = 275, tyre = 392, tread = 130;
const lip = 254;                            // a rim's edge in pictures of stickers, in millimetres

const ring = (inner, outer, colour, more = '') =>
    `<circle r="${(inner + outer) / 2}" fill="none" stroke="${colour}" stroke-width="${outer - inner}" ${more}/>`;

/** A drawing bent round the wheel `count` times, its upper edge outwards. `box` is the part of it that repeats. */
function bent(drawing, [left, top, width, height], count, inner, outer) {
    const slices = Math.max(1, Math.round(96 / count));
    const angle = 360 / count / slices;
    const wide = 2 * outer * Math.tan((angle * Math.PI) / 360) + 1;   // neighbours overlap a little
    let around = `<defs><g id="bent">${drawing}</g></defs>`;
    for (let i = 0; i < count * slices; i++) {
        const box = `${short(left + (width * (i % slices)) / slices)} ${top} ${short(width / slices)} ${height}`;
        around += `<g transform="rotate(${short((i + 0.5 - slices / 2) * angle)})">`
            + `<svg x="${short(-wide / 2)}" y="${-outer}" width="${short(wide)}" height="${outer - inner}" `
            + `preserveAspectRatio="none" viewBox="${box}"><use href="#bent"/></svg></g>`;
    }
    return around;
}

/** Colours from dark to light in place of a photograph's own. */
function recoloured(colours) {
    const channel = (name, start) => {
        const values = colours.map((colour) => short(parseInt(colour.slice(start, start + 2), 16) / 255));
        return `<feFunc${name} type="table" tableValues="${values.join(' ')}"/>`;
    };
    const grey = '0.55 1.1 0.55 0 0 ';
    return `<filter id="paint" color-interpolation-filters="sRGB"><feColorMatrix values="${grey.repeat(3)}0 0 0 1 0"/>`
        + `<feComponentTransfer>${channel('R', 1)}${channel('G', 3)}${channel('B', 5)}</feComponentTransfer></filter>`;
}

/**
 * A wheel whose rim is photographed in a square of `size` round (x, y). `print` lies on the tyre: a drawing, its box and how often
 * it repeats; `sticker` on the rim: a drawing of 800 x 800 mm; `paint` are the rim's colours from dark to light.
 */
export function drawWheel(model, x, y, size, { print, sticker = '', paint } = {}) {
    const middle = x + (face.x - 0.5) * size;
    const scale = [face.width, face.height].map((radius) => ((radius * size) / rim).toFixed(5));
    const plane = `transform="translate(${short(middle)} ${y}) scale(${scale.join(' ')})"`;
    const groove = (at) => `M${at},${6 - tyre} A${tyre},${tyre - 6} 0 0 0 ${at},${tyre - 6}`;
    return `<defs><radialGradient id="rubber" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${tyre}"><stop offset=".7" stop-color="#08090D"/>`
        + '<stop offset=".78" stop-color="#2B2E39"/><stop offset=".92" stop-color="#1B1D25"/><stop offset="1" stop-color="#3E4350"/>'
        + '</radialGradient>'
        + `<clipPath id="face"><circle r="${rim + 3}" ${plane}/></clipPath>${paint ? recoloured(paint) : ''}</defs>`
        + `<g ${plane}><path d="M0,${-tyre} H${-tread} A${tyre},${tyre} 0 0 0 ${-tread},${tyre} H0Z" fill="#23262F"/>`
        + `<path d="${[-98, -65, -33].map(groove).join(' ')}" fill="none" stroke="${ink[950]}" stroke-width="10"/>`
        + `<circle r="${tyre}" fill="url(#rubber)"/>${ring(tyre - 12, tyre - 6, '#AEB3C1', 'stroke-dasharray="420 4000" transform="rotate(195)"')}`
        + `<circle r="${rim}" fill="${ink[950]}"/>${ring(90, 205, '#4A5060')}${ring(196, 205, '#8C93A3')}`
        + `<path d="M150,-150 A212,212 0 0 1 212,20 L120,12 A120,120 0 0 0 85,-85Z" fill="#D8213B"/></g>`
        + `<g clip-path="url(#face)"${paint ? ' filter="url(#paint)"' : ''}>${photograph(model, x, y, size, size)}</g>`
        + `<g ${plane}>${print ? bent(print.drawing, print.box, print.count, rim + 22, tyre - 20) : ''}<g transform="scale(${short(rim / lip)})">${sticker}</g></g>`;
}
