import fs from 'node:fs';

const packages = new URL('./node_modules/', import.meta.url);

// Whatever the player sees or reads of other people's work.
const texts = {
    'Barlow Condensed': new URL('@fontsource/barlow-condensed/LICENSE', packages),
    'M PLUS 1': '/usr/share/doc/fonts-mplus/copyright',
    'Noto Sans CJK JP': '/usr/share/doc/fonts-noto-cjk/copyright',
    'Notionists': new URL('@dicebear/notionists/LICENSE', packages),
    'Tabler Icons': new URL('@tabler/icons/LICENSE', packages),
    'pmndrs assets': new URL('@pmndrs/assets/LICENSE', packages),
};

/** The licence texts, for the screen that shows them. */
export function copyLicences(save) {
    for (const [name, file] of Object.entries(texts)) {
        save(`licences/${name}.txt`, fs.readFileSync(file));
    }
}
