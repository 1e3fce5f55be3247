import fs from 'node:fs';
import path from 'node:path';
import { icon } from './icons.mjs';
import { attributes, ink, paper } from './palette.mjs';
import { dots, leaningPath, short, svg } from './shapes.mjs';

const width = 330;
const height = 236;

/** The road from the start to the longest race's goal as points, seen from above; x to the right, y ahead. */
function follow(description) {
    const statements = description.split('\n').map((line) => line.trim().split(/\s+/));
    let left = Math.max(...statements.filter(([word]) => word === 'race').flatMap(([, ...lengths]) => lengths.map(Number)));
    const points = [[0, 0]];
    const step = 4;
    let [x, y, heading] = [0, 0, 0];
    for (const [word, length, turn] of statements) {
        if (word !== 'straight' && word !== 'bend') {
            continue;
        }
        const steps = Number(length) / step;
        const bend = word === 'bend' ? (Number(turn) * Math.PI) / 180 / steps : 0;
        for (let i = 0; i < steps && left > 0; i++, left -= step) {
            heading += bend;
            x += Math.sin(heading) * step;
            y += Math.cos(heading) * step;
            points.push([x, y]);
        }
    }
    return points;
}

/** Turned so that it runs from the left to the right and a little uphill, as large as fits, its bends a little larger than life. */
function fit(points, centreX, centreY, roomX, roomY) {
    const [endX, endY] = points.at(-1);
    const turn = 0.3 - Math.atan2(endY, endX);
    const turned = points.map(([x, y]) => [x * Math.cos(turn) - y * Math.sin(turn), -(x * Math.sin(turn) + y * Math.cos(turn))]);
    const range = (axis) => [Math.min(...turned.map((p) => p[axis])), Math.max(...turned.map((p) => p[axis]))];
    const [[left, right], [top, bottom]] = [range(0), range(1)];
    const scale = Math.min(roomX / (right - left), roomY / (bottom - top));
    const scaleY = Math.min(1.7 * scale, roomY / (bottom - top));
    return turned.map(([x, y]) => [centreX + (x - (left + right) / 2) * scale, centreY + (y - (top + bottom) / 2) * scaleY]);
}

function drawRoad(points) {
    const line = `M${points.map(([x, y]) => `${short(x)},${short(y)}`).join(' L')}`;
    const stroke = (colour, breadth, more = '') =>
        `<path d="${line}" fill="none" stroke="${colour}" stroke-width="${breadth}" stroke-linejoin="round" ${more}/>`;
    return `<g transform="translate(-4 6)" opacity="0.4">${stroke(ink[950], 18, 'stroke-linecap="square"')}</g>`
        + stroke(ink[950], 18, 'stroke-linecap="square"') + stroke(paper, 3.5, 'stroke-dasharray="11 9"');
}

/** What tall rows begin with. */
export function drawPanel(field, tone, width, height) {
    return `<clipPath id="c"><path d="${leaningPath(0, 0, width, height)}"/></clipPath>`
        + `<g clip-path="url(#c)"><rect width="${width}" height="${height}" fill="${field}"/>${dots(0, 60, width, height - 60, 17, tone)}</g>`;
}

/** What lists of courses begin with: a panel in the course's colour, and on it the road as it really runs. */
export function drawRoads(content, save) {
    for (const [name, { field, dots: tone, mark }] of Object.entries(attributes)) {
        const body = drawPanel(field, tone, width, height) + `<path d="${leaningPath(width - 126, height - 58, 90, 58)}" fill="${ink[950]}"/>`
            + icon(mark, width - 81, height - 29, 40, name === 'white' ? paper : field);
        save(`pictures/courses/panel-${name}.svg`, svg(width, height, body));
    }
    const folder = path.join(content, 'courses');
    for (const file of fs.readdirSync(folder).filter((name) => name.endsWith('.txt'))) {
        const points = fit(follow(fs.readFileSync(path.join(folder, file), 'utf8')), width / 2 + 4, 100, 206, 138);
        save(`pictures/courses/${path.basename(file, '.txt')}.svg`, svg(width, height, drawRoad(points)));
    }
}
