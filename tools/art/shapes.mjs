// Shapes as SVG text. Lengths are pixels, y runs down.
import { paper } from './palette.mjs';

/** How far a leaning edge moves to the right for each pixel upwards: 12 degrees, the lean of the numbers. */
export const lean = 0.2126;

/** A coordinate with as many digits as can be seen. */
export const short = (number) => String(Math.round(number * 100) / 100);

export function svg(width, height, body) {
    return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>\n`;
}

/** A block whose two ends lean; x and width are those of its bounding box. */
export function leaningPath(x, y, width, height) {
    const shift = height * lean;
    return `M${short(x + shift)},${y} H${short(x + width)} L${short(x + width - shift)},${y + height} H${short(x)}Z`;
}

export function star(x, y, radius, colour) {
    const points = [];
    for (let i = 0; i < 10; i++) {
        const angle = -Math.PI / 2 + (i * Math.PI) / 5;
        const distance = i % 2 ? radius * 0.46 : radius;
        points.push(`${short(x + Math.cos(angle) * distance)},${short(y + Math.sin(angle) * distance)}`);
    }
    return `<path d="M${points.join(' L')}Z" fill="${colour}"/>`;
}

/** Halftone: rows of dots that grow from nothing at the top to `largest` (a fraction of the step) at the bottom. */
export function dots(x, y, width, height, step, colour, { largest = 0.6, opacity = 1 } = {}) {
    const rows = Math.ceil(height / step);
    const columns = Math.ceil(width / step) + 1;
    let path = '';
    for (let row = 0; row <= rows; row++) {
        const radius = (step * largest * row) / rows;
        if (radius < 0.8) {
            continue;
        }
        for (let column = 0; column <= columns; column++) {
            const left = x + column * step + (row % 2 ? step / 2 : 0) - radius;
            const arc = `a${short(radius)},${short(radius)} 0 1 0`;
            path += `M${short(left)},${short(y + row * step)}${arc} ${short(2 * radius)},0${arc} ${short(-2 * radius)},0`;
        }
    }
    return `<path d="${path}" fill="${colour}" opacity="${opacity}"/>`;
}

/** A drawing as if cut out of a magazine, with an edge of paper. */
export function edged(drawing, edge) {
    const filter = '<filter id="cut" x="-10%" y="-10%" width="120%" height="120%">'
        + `<feMorphology in="SourceAlpha" operator="dilate" radius="${edge}"/>`
        + '<feGaussianBlur stdDeviation="1.2"/>'   // smooths the steps of the edge
        + `<feComponentTransfer result="edge"><feFuncA type="linear" slope="3" intercept="-1"/></feComponentTransfer>`
        + `<feFlood flood-color="${paper}"/>`
        + '<feComposite in2="edge" operator="in"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>';
    return `${filter}<g filter="url(#cut)">${drawing}</g>`;
}

/** A drawing whose gradients and filters are its own, though others beside it have some of the same names. */
export const apart = (drawing, name) =>
    drawing.replace(/id="([^"]+)"/g, `id="$1-${name}"`).replace(/url\(#([^)]+)\)/g, `url(#$1-${name})`);

/** A photograph of a model ("cars/coupe"). The content builder takes it. */
export function photograph(model, x, y, width, height) {
    return `<image x="${x - width / 2}" y="${y - height / 2}" href="model:${model}" width="${width}" height="${height}"/>`;
}

export const cutOut = (model, x, y, width, height, edge) => edged(photograph(model, x, y, width, height), edge);
