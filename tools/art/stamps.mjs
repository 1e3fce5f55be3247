// Words stamped onto the picture of a race. They are turned here, so that their edges are smooth.
import { ink, neon, paper, signal } from './palette.mjs';
import { leaningPath, short, svg } from './shapes.mjs';
import { outline } from './outlines.mjs';

const alarm = '#FF3B30';
const turned = 6;                                             // degrees

/** A word with a dark edge, in a picture that it fills. */
function stamp(font, text, size, colour, edge, angle = 0) {
    const [wide, high] = [font.getAdvanceWidth(text, size) + edge * 2, size * 0.72 + edge * 2];
    const lift = Math.sin((angle * Math.PI) / 180) * wide;
    const [width, height] = [Math.ceil(wide + high * 0.12), Math.ceil(high + lift)];
    const letters = outline(font, text, 0, size * 0.36, size);
    return svg(width, height, `<path transform="translate(${short(width / 2)} ${short(height / 2)}) rotate(${-angle})" d="${letters}" fill="${colour}"`
        + ` stroke="${ink[950]}" stroke-width="${edge}" stroke-linejoin="round" paint-order="stroke"/>`);
}

/** A word on a leaning plate. */
function plate(font, text, size, width, height) {
    const lift = Math.sin((turned * Math.PI) / 180) * width;
    const place = `translate(${short(width / 2 + 8)} ${short((height + lift) / 2 + 4)}) rotate(${-turned}) translate(${-width / 2} ${-height / 2})`;
    const letters = outline(font, text, width / 2, height / 2 + size * 0.36, size);
    return svg(width + 16, Math.ceil(height + lift) + 8,
        `<g transform="${place}"><path d="${leaningPath(0, 0, width, height)}" fill="${neon}"/><path d="${letters}" fill="#FFFFFF"/></g>`);
}

export function drawStamps({ numbers }, save) {
    const put = (name, picture) => save(`pictures/race/${name}.svg`, picture);
    put('perfect', stamp(numbers, 'PERFECT', 164, signal, 22, turned));
    put('amazing', stamp(numbers, 'AMAZING!', 210, signal, 24, turned));
    put('awesome', stamp(numbers, 'AWESOME', 180, paper, 22, 4));
    put('cool', stamp(numbers, 'COOL', 180, paper, 22));
    put('good', stamp(numbers, 'GOOD', 150, paper, 20));
    put('overheat', stamp(numbers, 'OVERHEAT', 170, alarm, 22));
    put('win', stamp(numbers, 'WIN!', 330, signal, 30, turned));
    for (const count of ['1', '2', '3']) put(`count-${count}`, stamp(numbers, count, 690, paper, 34));
    put('new-record', plate(numbers, 'NEW RECORD', 62, 352, 84));
    put('victory', plate(numbers, 'WIN', 100, 236, 112));
}
