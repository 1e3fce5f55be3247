// What players are given besides characters and the parts of cars, as things that can be held. Each is drawn round (0, 0).
import { cashMark, neonMark } from './icons.mjs';
import { box, disc, each, gradient, line, metals, mix } from './metal.mjs';
import { outline } from './outlines.mjs';
import { cold, ink, neon, paper, rarities, sodium } from './palette.mjs';
import { dots, edged, leaningPath, photograph, star } from './shapes.mjs';

/** A colour as print on something that catches light from above. */
const printed = (id, colour) => gradient(id, [mix(colour, '#ffffff', 0.5), colour, mix(colour, ink[950], 0.3)]);

const note = (lean, shift) => `<g transform="translate(${shift} 0) rotate(${lean})">`
    + `<rect x="-84" y="-47" width="168" height="94" rx="4" fill="url(#note)" ${line}/>`
    + `<rect x="-75" y="-38" width="150" height="76" fill="none" stroke="${ink[950]}" stroke-width="2" opacity=".6"/>`
    + `<circle cx="-58" r="8" fill="${ink[950]}" opacity=".5"/><circle cx="58" r="8" fill="${ink[950]}" opacity=".5"/></g>`;

/** An admission ticket; stars on its stub say what it gives at least. */
function ticket(fonts, colour, stars) {
    const stub = stars ? each(stars, (i) => star(73, (i - (stars - 1) / 2) * 17, 8.5, ink[950])) : star(73, 0, 17, ink[950]);
    return printed('ticket', colour) + '<g transform="rotate(-12)">'
        + `<path d="M-100,-54 H36 A9,9 0 0 0 54,-54 H100 V54 H54 A9,9 0 0 0 36,54 H-100 V14 A14,14 0 0 0 -100,-14Z" fill="url(#ticket)" ${line}/>`
        + `<path d="M45,-40 V44" stroke="${ink[950]}" stroke-width="4" stroke-dasharray="7 6"/>`
        + `<path d="M-82,-43 H32 M-82,43 H32" stroke="${ink[950]}" stroke-width="4"/>`
        + `<path d="${outline(fonts.numbers, 'GACHA', -22, 18, 50)}" fill="${ink[950]}"/>${stub}</g>`;
}

/** A can of additive; its size and stripe tell how strong it is. */
function can(fonts, letter, size, colour) {
    return metals(colour) + `<g transform="scale(${size}) rotate(8)">` + box(-15, -84, 30, 26, 'accent-across', 5)
        + `<path d="M-42,-38 Q-40,-58 -20,-60 H20 Q40,-58 42,-38 V76 Q42,82 34,82 H-34 Q-42,82 -42,76Z" fill="url(#steel-across)" ${line}/>`
        + `<rect x="-42" y="-26" width="84" height="82" fill="url(#accent-across)" ${line}/>`
        + `<path d="${leaningPath(-32, -17, 64, 64)}" fill="${ink[950]}"/>`
        + `<path d="${outline(fonts.numbers, letter, 0, 36, 60)}" fill="${mix(colour, '#ffffff', 0.25)}"/></g>`;
}

/** Drawings by the names that they have among the pictures. */
export function drawGifts(icons, fonts) {
    const gifts = {
        // Its key: the picture is the same for every car that can be won.
        car: printed('bow', neon) + printed('blade', '#AEB3C1') + '<g transform="rotate(-20)">'
            + `<path d="M0,-19 H88 L104,-2 L90,14 H80 L70,4 L60,18 L48,4 L38,18 H0Z" fill="url(#blade)" ${line}/>`
            + `<path d="M20,-7 H84" stroke="${ink[950]}" stroke-width="4" opacity=".5"/>`
            + disc(-38, 0, 64, 'url(#bow)') + `<circle cx="-38" r="54" fill="none" stroke="${ink[950]}" stroke-width="2" opacity=".6"/>`
            + icons.draw('car', -38, 0, 84, paper) + '</g>',
        cash: printed('note', sodium) + note(-20, -6) + note(-9, 2) + note(3, 8)
            + `<g transform="rotate(3)">${cashMark(8, 0, 64, ink[950], sodium)}</g>`,
        neon: neonMark(0, 0, 168, neon, '#FFC2D8')
            + `<path d="M59,-80 L17,-17 L63,-17 L-38,84 L5,-4 L-30,-4Z" fill="${ink[950]}" opacity=".22"/>`,
        fuel: metals(sodium) + `<g transform="translate(0 4) scale(.92)">`
            + `<path d="M-30,-62 V-84 H34 V-62" fill="none" stroke="${ink[950]}" stroke-width="17"/>`
            + `<path d="M-30,-60 V-84 H34 V-60" fill="none" stroke="${sodium}" stroke-width="10"/>`
            + box(40, -82, 30, 24, 'steel')
            + `<path d="M-62,-54 Q-62,-64 -52,-64 H52 L68,-46 V74 Q68,84 58,84 H-52 Q-62,84 -62,74Z" fill="url(#accent-across)" ${line}/>`
            + `<path d="M-50,-52 L56,72 M56,-52 L-50,72" stroke="${mix(sodium, ink[950], 0.35)}" stroke-width="9"/>` + disc(3, 10, 39, paper)
            + icons.draw('fuel', 3, 10, 56, ink[950]) + '</g>',
        ticket: ticket(fonts, paper, 0),
        'ticket-4': ticket(fonts, rarities[4], 4),
        'ticket-5': ticket(fonts, rarities[5], 5),
        music: disc(34, 0, 68, ink[900]) + each(4, (i) => `<circle cx="34" r="${60 - i * 8}" fill="none" stroke="#4A5060" stroke-width="1.5"/>`)
            + `<path d="M34,0 L84,-44 A66,66 0 0 1 99,-14Z" fill="#fff" opacity=".3"/>` + disc(34, 0, 22, neon) + disc(34, 0, 4, paper)
            + printed('sleeve', cold)
            + `<rect x="-104" y="-72" width="126" height="144" fill="url(#sleeve)" ${line}/>` + dots(-94, -20, 72, 80, 12, ink[950])
            + icons.draw('disc', -41, -22, 74, paper),
        garage: `<path d="M-104,-44 L0,-86 L104,-44 V80 H-104Z" fill="#4A5060" ${line}/>`
            + `<path d="M-108,-42 L0,-86 L108,-42" fill="none" stroke="${neon}" stroke-width="9"/>`
            + `<radialGradient id="lamp" cy=".1" r=".95"><stop offset="0" stop-color="#FFE3B8"/><stop offset="1" stop-color="#8A4A14"/>`
            + `</radialGradient>`
            + `<rect x="-80" y="-28" width="160" height="108" fill="url(#lamp)" ${line}/>`
            + photograph('cars/coupe;view=nose;paint=b3152c', 0, 36, 132, 88)
            + each(3, (i) => `<rect x="-80" y="${-34 + i * 8}" width="160" height="8" fill="#AEB3C1" stroke="${ink[950]}" stroke-width="2"/>`),
        'power-up-small': can(fonts, 'S', 0.76, '#AEB3C1'),
        'power-up-middle': can(fonts, 'M', 0.88, cold),
        'power-up-large': can(fonts, 'L', 1, rarities[4]),
    };
    return Object.entries(gifts).map(([name, drawing]) => [name, edged(drawing, 4)]);
}
