import { dots, svg } from './shapes.mjs';

/** White halftones, to be tinted. The one that grows to the right goes on without a seam above and below. */
export function drawHalftones(save) {
    const size = 480;
    const growing = dots(0, 0, size, size, 24, '#FFFFFF');
    save('pictures/halftones/right.svg', svg(size, size, `<g transform="rotate(270 ${size / 2} ${size / 2})">${growing}</g>`));
    save('pictures/halftones/poster.svg', svg(1080, 870, dots(0, 0, 1080, 870, 30, '#FFFFFF')));
}
