// The parts that make a car faster, as objects one would like to hold. Each is drawn round (0, 0), about 200 x 160 large.
import { box, disc, each, line, metals, mix, pipe } from './metal.mjs';
import { ink, rarities } from './palette.mjs';
import { edged, short } from './shapes.mjs';

const drawings = {
    engine(accent) {
        const ports = [-52, -20, 12, 44];
        const header = (x) => `M${x},-14 C${x},20 ${x + 8},34 ${56 + x * 0.1},${44 + x * 0.12} L92,${46 + x * 0.12}`;
        return box(-66, 34, 116, 34, 'iron', 10) + box(-78, -12, 146, 56, 'iron')
            + each(6, (i) => `<path d="M${-62 + i * 22},34 V44" stroke="${ink[950]}" stroke-width="4"/>`)
            + box(-82, -32, 154, 24, 'steel') + box(-76, -70, 142, 40, 'accent', 9)
            + each(4, (i) => `<path d="M-62,${-60 + i * 7} H38" stroke="${ink[950]}" stroke-width="2" opacity=".55"/>`)
            + disc(52, -52, 8, 'url(#steel)') + each(4, (i) => box(ports[i] - 7, -82, 14, 14, 'iron', 3))
            + [...ports].reverse().map((x) => pipe(header(x), 10, '#D4DAE5')).join('')
            + `<path d="M-104,22 L-98,-42 H-74 L-68,22 A18,18 0 0 1 -104,22Z" fill="none" stroke="${ink[950]}" stroke-width="8"/>`
            + disc(-86, 24, 20, 'url(#steel)') + disc(-86, 24, 8, accent) + disc(-86, -40, 13, 'url(#steel)') + disc(-86, -40, 4, ink[950]);
    },
    turbo(accent) {
        const blade = (i) => `<path d="M0,-8 C10,-14 12,-24 4,-33 L14,-30 C20,-20 14,-10 6,-4Z" transform="rotate(${i * 30})"`
            + ` fill="${i % 2 ? '#E9EDF5' : '#AEB6C6'}"/>`;
        return `<g transform="translate(-8 8)">` + box(-96, -42, 60, 84, 'iron', 22) + pipe('M-66,40 C-72,66 -88,68 -100,68', 22, '#8E96A8')
            + `<path d="M0,-72 H104 V-26 H62 C70,-4 66,66 0,68 A70,70 0 0 1 0,-72Z" fill="url(#steel)" ${line}/>` + box(92, -80, 18, 62, 'accent')
            + '<path d="M-55,-10 A56,56 0 0 1 -7,-55" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".85"/>'
            + disc(0, 0, 46, 'url(#accent)') + disc(0, 0, 37, ink[950]) + each(12, blade) + disc(0, 0, 9, 'url(#accent)') + '</g>';
    },
    transmission(accent) {
        const tooth = (radius) => `M-7,${-radius + 4} L-5,${-radius - 11} H5 L7,${-radius + 4}Z`;
        const cog = (x, y, radius, teeth, fill) => `<g transform="translate(${x} ${y})">`
            + each(teeth, (i) => `<path d="${tooth(radius)}" fill="url(#${fill})" ${line} transform="rotate(${short(i * 360 / teeth)})"/>`)
            + disc(0, 0, radius, `url(#${fill})`) + disc(0, 0, radius * 0.68, `url(#iron)`)
            + each(5, (i) => `<circle cy="${-radius * 0.46}" r="${short(radius * 0.13)}" fill="${ink[950]}" transform="rotate(${i * 72})"/>`)
            + disc(0, 0, radius * 0.22, 'url(#steel)') + '</g>';
        return cog(-46, 20, 46, 16, 'steel') + cog(56, 44, 25, 10, 'accent')
            + pipe('M24,60 L36,-24', 11, '#D4DAE5') + disc(40, -46, 34, 'url(#accent)')
            + `<path d="M26,-60 V-32 M40,-60 V-32 M54,-60 V-46 H26" fill="none" stroke="${ink[950]}" stroke-width="5.5" stroke-linecap="round"/>`
            + `<ellipse cx="30" cy="-69" rx="13" ry="5" fill="#fff" opacity=".8" transform="rotate(-24 30 -69)"/>`;
    },
    tyre(accent) {
        const groove = (i) =>
            `<path d="M${-64 + i * 17},${i - 72} Q${-108 + i * 17},0 ${-64 + i * 17},${72 - i}" fill="none" stroke="${ink[950]}" stroke-width="6"/>`;
        const cut = (i) => `<path d="M-104,${-50 + i * 17} l26,-9 l34,9" fill="none" stroke="${ink[950]}" stroke-width="5"/>`;
        return `<path d="M-50,-80 H30 V80 H-50 C-92,80 -112,40 -112,0 S-92,-80 -50,-80Z" fill="#3A3F4D" ${line}/>` + each(3, groove)
            + each(7, cut) + `<g transform="translate(30 0) scale(.82 1)">` + disc(0, 0, 80, '#1D2029')
            + `<circle r="67" fill="none" stroke="${accent}" stroke-width="8"/>`
            + `<circle r="75" fill="none" stroke="#6D7385" stroke-width="3" stroke-dasharray="90 400" transform="rotate(200)"/>`
            + disc(0, 0, 53, 'url(#steel)') + disc(0, 0, 45, ink[950])
            + each(5, (i) => `<path d="M-6,0 L-11,-46 H11 L6,0Z" fill="url(#steel-across)" ${line} transform="rotate(${i * 72})"/>`)
            + disc(0, 0, 13, 'url(#accent)') + '</g>';
    },
    suspension(accent) {
        const turns = 6, step = 17, top = -52;
        const behind = (i) => `M34,${top + i * step + 10} L-34,${top + (i + 1) * step}`;
        const before = (i) => `M-34,${top + i * step} L34,${top + i * step + 10}`;
        return '<g transform="rotate(24)">' + box(-9, -92, 18, 190, 'steel-across') + box(-19, 0, 38, 74, 'iron-across')
            + each(turns - 1, (i) => `<path d="${behind(i)}" stroke="${mix(accent, '#08090d', 0.6)}" stroke-width="9" stroke-linecap="round"/>`)
            + box(-18, -46, 36, 86, 'steel-across') + each(turns, (i) => pipe(before(i), 10, accent))
            + box(-42, -72, 84, 16, 'accent-across') + box(-40, 46, 80, 14, 'accent-across') + disc(0, -90, 11, 'url(#steel)')
            + disc(0, 92, 14, 'url(#steel)') + disc(0, 92, 5, ink[950]) + '</g>';
    },
    'air-filter'(accent) {
        const pleats = 13;
        const pleat = (i) => {
            const [from, to] = [(i / pleats) * 2 - 1, ((i + 1) / pleats) * 2 - 1];
            const light = Math.max(0, 1 - Math.abs(from + 0.35) * 1.1);
            const fill = i % 2 ? mix(accent, '#08090d', 0.62) : mix(mix(accent, '#08090d', 0.3), '#ffffff', light * 0.45);
            return `<path d="M-66,${short(from * 44)} L44,${short(from * 74)} V${short(to * 74)} L-66,${short(to * 44)}Z" fill="${fill}"/>`;
        };
        return '<g transform="rotate(-14)">' + box(70, -40, 40, 80, 'iron', 6) + box(82, -44, 12, 88, 'steel', 3) + each(pleats, pleat)
            + `<path d="M-66,-44 L44,-74 V74 L-66,44Z" fill="none" ${line}/>` + box(42, -80, 32, 160, 'steel', 12)
            + `<path d="M-64,-48 H-80 Q-104,-40 -104,0 T-80,48 H-64Z" fill="url(#steel)" ${line}/>`
            + `<ellipse cx="-84" rx="11" ry="25" fill="url(#accent)" ${line}/></g>`;
    },
};

export const tuningParts = Object.keys(drawings);

/** A part round (x, y), about 180 x 145 large; its colour tells how rare it is. */
export function drawTuningPart(part, rarity, x, y, scale = 1) {
    const accent = { 1: '#8E96A8', 3: '#4C9BE8' }[rarity] ?? rarities[rarity];   // silver would be lost between steel
    return metals(accent) + edged(`<g transform="translate(${x} ${y}) scale(${short(0.9 * scale)})">${drawings[part](accent)}</g>`, 4 * Math.sqrt(scale));
}
