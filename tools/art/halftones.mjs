import { dots, svg } from './shapes.mjs';

/** White halftones, to be tinted. They go on without a seam beside the direction in which they grow. */
export function drawHalftones(save) {
    const size = 480;
    const step = 24;
    const growing = dots(0, 0, size, size, step, '#FFFFFF');
    for (const [name, turn] of Object.entries({ down: 0, left: 90, up: 180, right: 270 })) {
        save(`pictures/halftones/${name}.svg`, svg(size, size, `<g transform="rotate(${turn} ${size / 2} ${size / 2})">${growing}</g>`));
    }
    save('pictures/halftones/poster.svg', svg(1080, 870, dots(0, 0, 1080, 870, 30, '#FFFFFF')));
}
