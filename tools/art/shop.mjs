import { icon } from './icons.mjs';
import { attributes, ink, neon, paper, sodium } from './palette.mjs';
import { drawPanel } from './roads.mjs';
import { svg } from './shapes.mjs';

const offers = {
    fuel: { field: sodium, tone: '#B85F14', mark: 'gas-station' },
    agents: { field: attributes.yellow.field, tone: attributes.yellow.dots, mark: 'user-plus' },
    looks: { field: '#B98AFF', tone: '#7A48C8', mark: 'paint' },
    exchange: { field: paper, tone: '#CFC8B6', mark: 'exchange' },
};

/** What the rows of the shop begin with, and the price of a battle's course. */
export function drawShop(save) {
    for (const [name, { field, tone, mark }] of Object.entries(offers)) {
        save(`pictures/shop/${name}.svg`, svg(330, 238, drawPanel(field, tone, 330, 238) + icon(mark, 165, 119, 126, ink[950])));
    }
    save('pictures/stage/price.svg', svg(250, 168, drawPanel(neon, '#B00F4B', 250, 168)));
    save('pictures/stage/rank.svg', svg(346, 218, drawPanel(paper, '#DDD7C6', 346, 218)));
}
