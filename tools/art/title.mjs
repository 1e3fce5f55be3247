import { ink, neon, paper, signal } from './palette.mjs';
import { short, svg } from './shapes.mjs';
import { outline } from './outlines.mjs';

const [width, height] = [1080, 570];
const size = 450;
const baseLine = 412;

// Both letters, leaning, their middle moved to the right by `shift`.
function letters(fonts, shift, drop, colour) {
    const letter = (text, x) =>
        `<path transform="translate(${x + shift} ${baseLine + drop}) skewX(-12)" d="${outline(fonts.japanese, text, 0, 0, size)}"/>`;
    return `<g fill="${colour}">${letter('宵', 533 - size / 2)}${letter('峠', 533 + size / 2)}</g>`;
}

/** The name of the game, cut by the road that runs from edge to edge: whole, and as its letters and the neon tubes behind them. */
export function drawTitle(fonts, save) {
    const [left, right, gap] = [baseLine - size * 0.245, baseLine - size * 0.535, 13.5];   // heights of the cut at both edges
    const upper = `M-40,-40 H${width + 40} V${short(right - gap)} L-40,${short(left - gap)}Z`;
    const lower = `M-40,${short(left + gap)} L${width + 40},${short(right + gap)} V${height} H-40Z`;
    const clips = `<clipPath id="upper"><path d="${upper}"/></clipPath><clipPath id="lower"><path d="${lower}"/></clipPath>`;
    const cut = (above, below) => `<g clip-path="url(#upper)">${above}</g><g clip-path="url(#lower)">${below}</g>`;
    const tubes = cut(letters(fonts, 9, 7, neon), letters(fonts, -14, 7, neon));
    const front = cut(letters(fonts, 0, 0, paper), letters(fonts, -23, 0, paper))
        + `<path d="M0,${short(left - 1)} L${width},${short(right - 6)} V${short(right + 6)} L0,${short(left + 4)}Z" fill="${signal}"/>`
        + `<path d="${outline(fonts.numbers, 'YOITOGE', width / 2, 554, 88, 44)}" fill="${paper}"/>`;
    save('pictures/title/logo.svg', svg(width, height, clips + tubes + front));
    save('pictures/title/neon.svg', svg(width, height, clips + tubes));
    save('pictures/title/letters.svg', svg(width, height, clips + front));

    const sign = (x, y, colour) =>
        `<path transform="translate(${x} ${y}) skewX(-12)" d="${outline(fonts.japanese, '宵', 0, 0, 580)}" fill="${colour}"/>`;
    save('pictures/title/icon.svg', svg(720, 720, `<rect width="720" height="720" rx="130" fill="${ink[950]}"/>`
        + sign(333, 592, neon) + sign(313, 576, paper)));

    const plate = `<rect width="660" height="330" rx="24" fill="#E9E4D2"/><rect x="14" y="14" width="632" height="302" rx="14" fill="none" stroke="#1F6B45" stroke-width="6"/>`
        + `<path d="${outline(fonts.numbers, '20-46', 330, 252, 250, 6)}" fill="#1F6B45"/>`;
    save('pictures/title/plate.svg', svg(660, 330, plate));
}
