// What is seen from the road at night, far behind the car on the title.
import { ink, paper, sodium } from './palette.mjs';
import { short, svg } from './shapes.mjs';

const [width, height] = [2048, 512];
const shore = 430;   // where the town ends and the dark slope below the road begins

/** The same numbers in every build, 0 to 1. */
function dice(seed) {
    return () => {
        seed = (seed * 1103515245 + 12345) % 2147483648;
        return seed / 2147483648;
    };
}

function ridge(seed, top, depth, steps) {
    const random = dice(seed);
    const points = [];
    for (let i = 0; i <= steps; i++) {
        const swell = Math.sin(i * 0.55 + seed) * 0.5 + Math.sin(i * 0.21 + seed * 2) * 0.5;
        points.push(`${short((width * i) / steps)},${short(top - swell * depth - random() * depth * 0.5)}`);
    }
    return `M0,${height} L${points.join(' L')} L${width},${height}Z`;
}

// A few streets run towards the viewer, houses lie between them. All stand closer and smaller the farther away they are.
function town() {
    const random = dice(7);
    const houses = [sodium, '#FFC27A', paper, paper, '#9DB7FF'];
    const far = shore - 63;
    let lights = '';
    const light = (x, near, colour, opacity) => {
        const [y, size] = [far + near * 58 + random() * 1.2, 0.75 + near * 0.95];
        lights += `<circle cx="${short(x)}" cy="${short(y)}" r="${short(size)}" fill="${colour}" opacity="${short(opacity)}"/>`;
    };
    for (let i = 0; i < 1300; i++) {
        const near = random() ** 3.2;
        light(random() * width, near, houses[Math.floor(random() * houses.length)], 0.25 + random() * 0.6);
    }
    for (let street = 0; street < 12; street++) {
        const foot = ((street + 0.2 + random() * 0.6) / 12) * width;
        const end = foot + (random() - 0.5) * 420;
        for (let i = 0; i < 44; i++) {
            const near = (i / 44) ** 2.4;
            light(end + (foot - end) * near ** 0.7, near, sodium, 0.95);
        }
    }
    return lights;
}

function trees() {
    const random = dice(3);
    let path = '';
    for (let i = 0; i < 90; i++) {
        const x = random() * width;
        const tall = 34 + random() * 62;
        const wide = tall * 0.17;
        const foot = height;
        for (let j = 0; j < 4; j++) {
            const low = foot - tall * j * 0.2;
            const half = wide * (1 - j * 0.2);
            path += `M${short(x - half)},${short(low)} L${short(x)},${short(low - tall * 0.45)} L${short(x + half)},${short(low)}Z`;
        }
    }
    return path;
}

export function drawNight(save) {
    const haze = '<linearGradient id="haze" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FF9A3D" stop-opacity="0"/>'
        + '<stop offset="1" stop-color="#FF9A3D" stop-opacity=".34"/></linearGradient>';
    const picture = haze
        + `<path d="${ridge(2, 210, 90, 34)}" fill="#171528"/>`
        + `<path d="${ridge(5, 300, 60, 60)}" fill="#0E0E1C"/>`
        + `<rect y="${shore - 150}" width="${width}" height="140" fill="url(#haze)"/>`
        + `<rect y="${shore - 66}" width="${width}" height="200" fill="#0B0A12"/>`
        + town()
        + `<rect y="${shore}" width="${width}" height="${height - shore}" fill="${ink[950]}"/>`
        + `<path d="${trees()}" fill="#050609"/>`;
    save('pictures/title/valley.svg', svg(width, height, picture));
}
