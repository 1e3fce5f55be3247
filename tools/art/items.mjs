// What players win and own besides characters and exterior parts, as it stands in the frames of icons.
import { centre, frame, middle } from './frames.mjs';
import { drawGifts } from './gifts.mjs';
import { ink, rarities } from './palette.mjs';
import { drawTuningPart, tuningParts } from './tuning.mjs';

export function drawItems(icons, fonts, save) {
    const put = (name, drawing) => save(`pictures/items/${name}.svg`, frame(drawing, { dotColour: ink[700] }));
    for (const [name, drawing] of drawGifts(icons, fonts)) {
        put(name, `<g transform="translate(${middle} ${centre}) scale(.9)">${drawing}</g>`);   // lists of rewards show only the middle
    }
    for (const part of tuningParts) {
        for (const rarity of Object.keys(rarities).map(Number)) {
            save(`pictures/parts/${part}-${rarity}.svg`, frame(drawTuningPart(part, rarity, middle, centre), { rarity }));
        }
    }
}
