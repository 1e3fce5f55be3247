import fs from 'node:fs';
import { svg } from './shapes.mjs';

const folder = new URL('./node_modules/@tabler/icons/icons/', import.meta.url);

/** An icon of the package around (x, y). The filled form is taken; chevrons and what has no filled form are lines. */
export function icon(name, x, y, size, colour, lineWidth = 2.4) {
    const filled = new URL(`filled/${name}.svg`, folder);
    const isFilled = !name.startsWith('chevron') && fs.existsSync(filled);
    const text = fs.readFileSync(isFilled ? filled : new URL(`outline/${name}.svg`, folder), 'utf8');
    const body = text.slice(text.indexOf('>', text.indexOf('<svg')) + 1, text.lastIndexOf('</svg>'));
    const ends = name.startsWith('chevron') ? 'stroke-linecap="square"' : 'stroke-linecap="round" stroke-linejoin="round"';
    const look = isFilled ? `fill="${colour}"` : `fill="none" stroke="${colour}" stroke-width="${lineWidth}" ${ends}`;
    const drawing = body.replaceAll('currentColor', colour).replace(/\s+/g, ' ').trim();
    return `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})" ${look}>${drawing}</g>`;
}

/** Currency marks of our own: a flash for the premium one, a slip of paper for cash. */
export function neonMark(x, y, size, colour, light) {
    return `<g transform="translate(${x} ${y}) scale(${size / 40})">`
        + `<path d="M-6,-19 L14,-19 L4,-4 L15,-4 L-9,20 L-2,3 L-14,3Z" fill="${colour}"/>`
        + `<path d="M-2,-14 L5,-14 L-3,-1 L-7,-1Z" fill="${light}"/></g>`;
}

export function cashMark(x, y, size, colour, line) {
    return `<g transform="translate(${x} ${y}) scale(${size / 40})"><path d="M-14,-18 H20 L14,18 H-20Z" fill="${colour}"/>`
        + `<path d="M-6,-11 L1,-1 L11,-11 M1,-1 L-2,12 M-8,0 H8 M-9,6 H7" stroke="${line}" stroke-width="3.6" fill="none"/></g>`;
}

/** Icons by the game's own names: those drawn by hand in the content folder, else the package's that `table` names. */
export class IconSet {
    constructor(content, table) {
        this.content = content;
        this.table = table;
    }

    draw(name, x, y, size, colour) {
        if (this.table[name]) {
            return icon(this.table[name], x, y, size, colour, 2.6);
        }
        const text = fs.readFileSync(`${this.content}/pictures/icons/${name}.svg`, 'utf8');
        const body = text.slice(text.indexOf('>') + 1, text.lastIndexOf('</svg>')).replaceAll('#FFFFFF', colour);
        return `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})">${body}</g>`;
    }

    /** White, to be tinted. Those drawn by hand are sources themselves. */
    save(save) {
        for (const name of Object.keys(this.table)) {
            save(`pictures/icons/${name}.svg`, svg(96, 96, this.draw(name, 48, 48, 92, '#FFFFFF')));
        }
    }
}
