// Pictures with words on them: what the home screen, the lottery, events and notices announce.
import { attributes, ink, neon, paper, rarities, rarityFields } from './palette.mjs';
import { apart, cutOut, dots, lean, leaningPath, star, svg } from './shapes.mjs';
import { headline } from './outlines.mjs';
import { portrait, recipeOf } from './characters.mjs';
import { rays } from './frames.mjs';
import { drawTuningPart } from './tuning.mjs';

const colours = { ...attributes, neon: { field: neon, dots: '#B00F4B' } };
const darkWords = ['white', 'yellow'];   // fields too light for paper
const top = -606;   // of posters: what lies above 0 is seen in tall windows only

export class BannerPainter {
    constructor(cast, fonts) {
        this.cast = cast;
        this.font = fonts.japanese;
        this.numbers = fonts.numbers;
    }

    /** A strip or a poster in one colour: words at the left, somebody or something at the right, so far from the edge. */
    single({ above, title, colour, figure, part }, width, height, path, margin) {
        const { field, dots: dark } = colours[colour];
        const words = darkWords.includes(colour) ? ink[950] : '#FFFFFF';
        const right = width - height * 0.95 - margin;
        const growing = `<g transform="translate(${width * 0.4} ${height}) rotate(-90)">${dots(0, 0, height, width * 0.6, 20, dark)}</g>`;
        const subject = figure
            ? portrait(recipeOf(this.cast, figure), right + height * 0.45, height * 0.56, height / 830)
            : part.includes('/') ? cutOut(part, right + height * 0.4, height * 0.46, height * 2, height * 2, 4)
            : drawTuningPart(part, 5, right + height * 0.4, height / 2, height / 165);
        return svg(width, height, `<clipPath id="edge"><path d="${path}"/></clipPath><g clip-path="url(#edge)">`
            + `<rect width="${width}" height="${height}" fill="${field}"/>${growing}${subject}</g>`
            + headline(this.font, above, 128, height * 0.33, height * 0.19, words)
            + headline(this.font, title, 117, height * 0.74, height * 0.37, words, { widest: right - 130 }));
    }

    /** Three leaning panels, each with a character ("rei"), or a part with its rarity: a tuning part ("turbo-5") or its model's
     *  photograph ("parts/PRT_COMMON_RS_00000004-5"). The middle one is in front. */
    triptych({ above, title, caption, stars, panels }) {
        const [width, height, gap] = [1080, 914, 6];
        const shift = (y) => y * lean;
        const cuts = [-400, 354, 943, 1700];   // where the panels meet, at the upper edge
        const drawn = panels.map((panel, i) => {
            const [left, right] = [cuts[i] + gap, cuts[i + 1] - gap];
            const path = `M${left - shift(top)},${top} H${right - shift(top)} `
                + `L${right - shift(height)},${height} H${left - shift(height)}Z`;
            const x = [130, 510, 965][i];
            const shown = apart(this.panel(panel, x, i === 1 ? 440 : 480, i === 1 ? 0.8 : 0.6), i);
            // Cut as one picture, else the field glimmers through dark hair along the edge.
            return `<clipPath id="panel${i}"><path d="${path}"/></clipPath><g clip-path="url(#panel${i})" style="isolation: isolate">`
                + `${shown}</g>`;
        });
        const shade = '<linearGradient id="shade" x2="0" y2="1"><stop stop-color="#08090D" stop-opacity="0"/>'
            + '<stop offset="1" stop-color="#08090D" stop-opacity="0.94"/></linearGradient>';
        const rating = [...Array(stars ?? 0)].map((_, i) => star(836 + i * 35, 866, 19, rarities[stars])).join('');
        return svg(width, height - top, `${shade}<g transform="translate(0 ${-top})">`
            + `<rect y="${top}" width="${width}" height="${height - top}" fill="${ink[950]}"/>${drawn.join('')}`
            + `<rect y="580" width="${width}" height="${height - 580}" fill="url(#shade)"/>`
            + headline(this.font, above, 52, 804, 64, paper, { edge: 10 })
            + headline(this.font, title, 40, 894, 100, paper, { widest: 760, edge: 14 })
            + (caption ? headline(this.font, caption, 822, 826, 38, paper, { widest: 236, edge: 8 }) : '') + rating + '</g>');
    }

    /** A ground without words, to lie behind others. */
    ground({ colour }) {
        const [width, height] = [1080, 914];
        const { field, dots: dark } = colours[colour];
        const panel = `<rect width="${width}" height="${height}" fill="${field}"/>`;
        return svg(width, height, panel + dots(0, 200, width, height - 200, 30, dark));
    }

    panel(name, x, y, scale) {
        const [part, rarity] = name.split(/-(?=\d$)/);
        const recipe = rarity ? undefined : recipeOf(this.cast, name);
        const { field, dots: dark } = recipe ? attributes[recipe.attribute] : { field: rarityFields[rarity], dots: ink[950] };
        const subject = recipe ? portrait(recipe, x, y, scale)
            : part.includes('/') ? cutOut(part, x + 50, y - 60, Math.round(860 * scale), Math.round(700 * scale), 8)
            : drawTuningPart(part, Number(rarity), x - 10, y - 60, 3.6 * scale);
        const light = rarity ? `<g transform="translate(${x} ${y - 60}) scale(9)">${rays(Number(rarity))}</g>` : '';
        const ground = `<rect x="-400" y="${top}" width="2000" height="${914 - top}" fill="${field}"/>${light}`;
        const above = `<g transform="scale(1 -1)">${dots(-400, 40, 2000, -top - 40, 30, dark, { opacity: 0.75 })}</g>`;
        return ground + above + dots(-400, 230, 2000, 684, 30, dark, { opacity: 0.75 }) + subject;
    }

    /** A record's cover: the first letter of its title over a road under the moon. `number` chooses colour and moon. */
    cover(title, latin, number) {
        const size = 512;
        const fields = [...Object.values(colours), { field: ink[700], dots: ink[950] }];
        const { field, dots: dark } = fields[number * 3 % fields.length];
        const [x, y, radius] = [300 + number * 37 % 90, 110 + number * 23 % 60, 76 + number * 29 % 50];
        const road = `M150,${size} C300,410 480,380 ${x + 10},${y + radius + 20} H${x + 26} C540,380 450,420 420,${size}Z`;
        return svg(size, size, `<rect width="${size}" height="${size}" fill="${field}"/>${dots(0, 60, size, size - 60, 20, dark)}`
            + `<circle cx="${x}" cy="${y}" r="${radius}" fill="${paper}"/><path d="${road}" fill="${ink[950]}"/>`
            + headline(this.font, title[0], 0, 402, 370, paper, { edge: 22 })
            + `<rect y="432" width="${size}" height="80" fill="${ink[950]}"/>`
            + headline(this.numbers, latin.toUpperCase(), 26, 490, 52, paper, { widest: 460, upright: true }));
    }

    /** A maker's mark, white: its name in both scripts. */
    logo(japanese, latin) {
        const letters = headline(this.numbers, latin.toUpperCase(), 130, 88, 92, '#FFFFFF', { widest: 260, upright: true });
        const size = japanese.length > 2 ? 30 : 42;
        const top = 66 - japanese.length * 8;
        const mark = [...japanese].map((letter, i) => headline(this.font, letter, 46 - i * 6, top + i * size, size, ink[950]));
        return svg(400, 120, `<path d="${leaningPath(4, 6, 122, 108)}" fill="#FFFFFF"/>${mark.join('')}${letters}`);
    }
}

export function drawBanners(table, music, painter, save) {
    const put = (folder, draw) => {
        for (const [name, entry] of Object.entries(table[folder])) {
            save(`pictures/banners/${folder}/${name}.svg`, draw(entry, name));
        }
    };
    put('home', (entry) => painter.single(entry, 1024, 158, leaningPath(0, 0, 1024, 158), 156));      // an arrow lies there
    put('notices', (entry) => painter.single(entry, 960, 300, 'M0,0 H960 V300 H0Z', 96));
    for (const folder of ['agents', 'parts', 'exterior', 'events']) {
        put(folder, (entry) => entry.panels ? painter.triptych(entry) : painter.ground(entry));
    }
    put('logos', (japanese, name) => painter.logo(japanese, name));
    for (const [i, row] of music.entries()) {
        const [japanese, english] = [22, 10];   // the languages' numbers in the master tables
        const name = (language) => row._nameMulti.find(({ _language }) => _language === language)._value;
        save(`pictures/banners/music/${row._artworkImageId}.svg`, painter.cover(name(japanese), name(english), i));
    }
}
