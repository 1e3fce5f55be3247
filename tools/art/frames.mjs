// The pictures that stand in the frames of icons: on halftone, and the rarer what they show, the brighter.
import { ink, rarities } from './palette.mjs';
import { dots, short, svg } from './shapes.mjs';

export const [width, height] = [261, 192];
export const [middle, centre] = [width / 2, height / 2];

/** Light from behind (0, 0), in as many rays as a rarity deserves. */
export function rays(rarity) {
    const count = { 4: 10, 5: 14, 6: 14 }[rarity] ?? 0;
    const ray = (i) => `<path d="M0,0 L-18,-190 H18Z" transform="rotate(${short(((i + 0.5) * 360) / count)})"/>`;
    return `<g fill="${rarities[rarity]}" opacity="${rarity > 4 ? 0.75 : 0.45}">${Array.from({ length: count }, (_, i) => ray(i)).join('')}</g>`;
}

const glint = ([x, y, size]) =>
    `<path d="M0,-1 Q0,0 1,0 Q0,0 0,1 Q0,0 -1,0 Q0,0 0,-1Z" fill="#fff" transform="translate(${x} ${y}) scale(${size})"/>`;
const glints = [[46, 40, 22], [218, 46, 16], [206, 152, 19]];

export function frame(drawing, { dotColour = ink[950], rarity = 1 } = {}) {
    const light = `<g transform="translate(${middle} ${centre})">${rays(rarity)}</g>`;
    const ground = dots(0, 40, width, height - 40, 13, dotColour, { opacity: 0.75 });
    return svg(width, height, light + ground + drawing + glints.slice(0, Math.max(0, rarity - 3)).map(glint).join(''));
}
