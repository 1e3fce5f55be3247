// The colours of the printed page; see the shapes in content/pictures/widgets for the same ones.
export const ink = { 950: '#08090D', 900: '#101219', 800: '#1A1D27', 700: '#2A2E3B', 500: '#6D7385', 300: '#AEB3C1' };
export const paper = '#F6F2E7';
export const signal = '#D6FF2E';
export const neon = '#FF2E74';
export const sodium = '#FF9A3D';
export const cold = '#3FC8FF';

// field: the flat panel behind a character; dots: its halftone and print shadow; clothes: what the character wears
export const attributes = {
    blue: { field: '#2B5BFF', dots: '#1A38B0', clothes: '#9DB7FF', mark: 'droplet' },
    red: { field: '#EE2E47', dots: '#A8152D', clothes: '#EE2E47', mark: 'flame' },
    yellow: { field: '#FFB300', dots: '#B87400', clothes: '#FFB300', mark: 'sun' },
    green: { field: '#0FB56F', dots: '#08724A', clothes: '#0FB56F', mark: 'leaf' },
    white: { field: '#E4DFD0', dots: '#AAA494', clothes: '#9AA3B5', mark: 'moon' },
};

export const rarities = { 1: '#7C8496', 2: '#C98A5B', 3: '#C9D3E2', 4: '#F5C443', 5: '#FF4F93', 6: '#8CF5E0' };

/** The dark tone of each rarity, for fields behind drawings in its colour. */
export const rarityFields = { 1: '#4A5060', 2: '#7C4A28', 3: '#7F8DA3', 4: '#A87608', 5: '#A81257', 6: '#2B2160' };
