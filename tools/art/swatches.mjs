import { attributes, ink, rarities, rarityFields, sodium } from './palette.mjs';
import { svg } from './shapes.mjs';

const side = 24;

/** What frames of icons are coloured with: a flat colour, or one that runs into another from the upper left. */
export function drawSwatches(save) {
    const put = (name, from, to = from) => {
        const gradient = `<linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;
        save(`pictures/swatches/${name}.svg`, svg(side, side, `${gradient}<rect width="${side}" height="${side}" fill="url(#g)"/>`));
    };
    const runsInto = { 5: sodium, 6: '#FF7AC8' };
    for (const [rarity, colour] of Object.entries(rarities)) {
        put(`rarity${rarity}-edge`, colour, runsInto[rarity]);
        put(`rarity${rarity}-field`, rarityFields[rarity]);
    }
    for (const [name, { field, dots }] of Object.entries(attributes)) {
        put(`${name}-edge`, dots);
        put(`${name}-field`, field);
    }
    for (const tone of [700, 800, 900, 950]) {
        put(`ink-${tone}`, ink[tone]);
    }
}
