import fs from 'node:fs';

// The surroundings of courses; what cars mirror indoors is drawn (content/skies).
const names = ['night', 'sunset', 'dawn', 'forest'];

/** Takes photographed surroundings out of their package, where each is a text in a module. */
export function unpackSkies(save) {
    for (const name of names) {
        const module = new URL(`./node_modules/@pmndrs/assets/hdri/${name}.exr.js`, import.meta.url);
        const text = fs.readFileSync(module, 'utf8');
        save(`skies/${name}.exr`, Buffer.from(text.match(/base64,([A-Za-z0-9+/=]+)/)[1], 'base64'));
    }
}
