// Marks and badges of the widgets that need icons of the package or letters.
import { ink, neon, paper, rarities, sodium } from './palette.mjs';
import { leaningPath, star, svg } from './shapes.mjs';
import { cashMark, icon, neonMark } from './icons.mjs';
import { outline } from './outlines.mjs';

function badge(text, width, field, colour, font) {
    const letters = outline(font, text, width / 2, 41, 40);
    return svg(width, 54, `<path d="${leaningPath(0, 0, width, 54)}" fill="${field}"/><path d="${letters}" fill="${colour}"/>`);
}

export function drawMarks(fonts, save) {
    const put = (name, picture) => save(`pictures/widgets/${name}.svg`, picture);

    put('badge-new', badge('NEW', 112, neon, '#FFFFFF', fonts.numbers));
    put('badge-clear', badge('CLEAR', 146, paper, ink[950], fonts.numbers));
    put('badge-complete', badge('COMPLETE', 200, rarities[4], ink[950], fonts.numbers));

    put('mark-neon', svg(96, 96, neonMark(48, 48, 80, neon, '#FFC2D8')));
    put('mark-cash', svg(96, 96, cashMark(48, 48, 80, sodium, ink[950])));
    put('mark-fuel', svg(96, 96, icon('gas-station', 48, 48, 88, sodium)));
    put('mark-ticket', svg(96, 96, icon('ticket', 48, 48, 88, paper)));
    put('mark-ticket-4', svg(96, 96, icon('ticket', 48, 48, 88, rarities[4])));
    put('mark-ticket-5', svg(96, 96, icon('ticket', 48, 48, 88, rarities[5])));

    for (const [rarity, colour] of Object.entries(rarities)) {
        const count = Number(rarity);
        const row = [...Array(count)].map((_, i) => star(20 + i * 36, 22, 20, colour)).join('');
        put(`stars-${rarity}`, svg(40 + (count - 1) * 36, 40, row));
    }
}
