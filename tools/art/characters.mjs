// Characters as ink drawings, half length, put together from drawn parts: ink lines, paper skin, clothes in the colour
// of the character's attribute. Drawings are squares of 1744 units with the face around (800, 700).
import { attributes, ink, paper, rarities } from './palette.mjs';
import { dots, lean, leaningPath, svg } from './shapes.mjs';

const unit = 1744;
const face = { x: 800, y: 700 };

// The parts in the order in which they are drawn: their names in the package and where they belong.
const order = [
    { part: 'base', file: 'base', x: 531, y: 487 },
    { part: 'clothes', file: 'body', x: 178, y: 1057 },
    { part: 'hair', file: 'hair', x: 266, y: 207 },
    { part: 'mouth', file: 'lips', x: 791, y: 871 },
    { part: 'beard', file: 'beard', x: 653, y: 805 },
    { part: 'nose', file: 'nose', x: 901, y: 668 },
    { part: 'eyes', file: 'eyes', x: 610, y: 680 },
    { part: 'glasses', file: 'glasses', x: 610, y: 680 },
    { part: 'brows', file: 'brows', x: 774, y: 657 },
    { part: 'gesture', file: 'gesture', x: 0, y: 559 },
];

const components = {};
for (const { file } of order) {
    const module = new URL(`./node_modules/@dicebear/notionists/lib/components/${file}.js`, import.meta.url);
    components[file] = (await import(module))[file];
}

function figure(recipe, { skin, clothes, line }) {
    return order.map(({ part, file, x, y }) => {
        const chosen = part === 'base' ? 1 : recipe[part];
        if (chosen === undefined) {
            return '';
        }
        const name = typeof chosen === 'number' ? `variant${String(chosen).padStart(2, '0')}` : chosen;
        if (!components[file][name]) {
            throw new Error(`cast.json: there is no ${part} ${chosen}`);
        }
        const drawing = components[file][name]({}, {});
        const coloured = drawing.replaceAll('#000', line).replaceAll('#fff', part === 'clothes' ? clothes : skin);
        return `<g transform="translate(${x} ${y})">${coloured}</g>`;
    }).join('');
}

const silhouette = (recipe, colour) => figure(recipe, { skin: colour, clothes: colour, line: colour });

// Prints behind the figure, the hindmost first: colour and how far they are moved. A valuable character has a second one.
function prints({ attribute, finish }) {
    const dark = attributes[attribute].dots;
    return {
        gold: [[dark, -108, 48], [rarities[4], -54, 24]],
        neon: [[rarities[5], -58, 26], [rarities[6], 50, -22]],
    }[finish] ?? [[dark, -58, 26]];
}

/** What the cast says of someone; an entry that is `like` another says only what differs. */
export function recipeOf(cast, name) {
    if (!cast[name]) {
        throw new Error(`cast.json: there is no ${name}`);
    }
    return { ...cast[cast[name].like], ...cast[name] };
}

/** The figure before its prints, its face at (x, y). `scale`: pixels a unit. */
export function portrait(recipe, x, y, scale) {
    const place = `translate(${x - face.x * scale} ${y - face.y * scale}) scale(${scale})`;
    const behind = prints(recipe).map(([colour, right, down]) =>
        `<g transform="translate(${right} ${down})">${silhouette(recipe, colour)}</g>`);
    const { clothes } = attributes[recipe.attribute];
    return `<g transform="${place}">${behind.join('')}${figure(recipe, { skin: paper, clothes, line: ink[950] })}</g>`;
}

// For the frames of icons: what shows above their caption strip. Of a gesture there would only be a slice.
function thumbnail({ gesture, ...recipe }) {
    const [width, height] = [261, 192];
    const background = dots(0, height * 0.2, width, height * 0.8, 13, attributes[recipe.attribute].dots, { opacity: 0.75 });
    return svg(width, height, background + portrait(recipe, width / 2 - 6, 101, 0.235));
}

// A leaning panel with an ink foot for the stars.
function card(recipe) {
    const [width, height, foot] = [206, 276, 54];
    const { field, dots: dark } = attributes[recipe.attribute];
    const above = height - foot;
    const panel = `<rect width="${width}" height="${above}" fill="${field}"/>${dots(0, 69, width, above, 9, dark, { opacity: 0.75 })}`
        + portrait(recipe, 98, 122, 0.205);
    return svg(width, height, `<clipPath id="panel"><path d="${leaningPath(foot * lean, 0, width - foot * lean, above)}"/></clipPath>`
        + `<g clip-path="url(#panel)">${panel}</g>`
        + `<path d="${leaningPath(0, above, width - above * lean, foot)}" fill="${ink[950]}"/>`);
}

/** Draws everyone of the cast as a poster, a white silhouette of it, a thumbnail and a card. */
export function drawCharacters(cast, save) {
    const size = 1308;
    const scale = size / unit;
    for (const name of Object.keys(cast)) {
        const recipe = recipeOf(cast, name);
        save(`pictures/agents/full/${name}.svg`, svg(size, size, portrait(recipe, face.x * scale, face.y * scale, scale)));
        const flat = `<g transform="scale(${scale / 2})">${silhouette(recipe, '#FFFFFF')}</g>`;
        save(`pictures/agents/silhouette/${name}.svg`, svg(size / 2, size / 2, flat));
        save(`pictures/agents/thumb/${name}.svg`, thumbnail(recipe));
        save(`pictures/agents/card/${name}.svg`, card(recipe));
    }
}
