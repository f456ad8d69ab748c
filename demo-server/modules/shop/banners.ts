/*
 * Draws the shop's banners and category tiles as SVG from a table of scenes. bannerUrl gives the
 * address of a scene, and bannerPictures answers a request for it by looking up the same name. A
 * scene with text becomes a wide banner with a caption, one without a square tile; both place
 * their two garments with the same coordinates.
 */
import { here, type Service } from '../../server/http';
import { draw, type Garment, svgReply } from '../catalogue/pictures';

type Scene = {
  /** The two ends of the background's gradient. */
  backdrop: [string, string];
  /**
   * The order matters: SVG paints later elements over earlier ones, so the second garment covers
   * part of the first.
   */
  garments: [back: Garment, front: Garment];
  /** Makes it a wide banner instead of a square tile. */
  text?: { kicker: string; headline: [string, string]; line: string };
};

// biome-ignore format: a table
const scenes = {
  winter: {
    backdrop: ['#0f3d3e', '#2b7a6f'],
    garments: [['jacket', 1, 'Brown'], ['jumper', 0, 'Red']],
    text: { kicker: 'NEW SEASON', headline: ['The winter', 'edit'], line: 'Knits and jackets, ready to ship' },
  },
  festive: {
    backdrop: ['#4d1536', '#c2566b'],
    garments: [['skirt', 1, 'Purple'], ['dress', 1, 'Pink']],
    text: { kicker: 'MIRAVEL', headline: ['Festive', 'favourites'], line: 'Dresses, skirts and silk' },
  },
  outdoor: {
    backdrop: ['#17234d', '#3f7cc4'],
    garments: [['cap', 0, 'Red'], ['sneaker', 1, 'Orange']],
    text: { kicker: 'NORTHPEAK', headline: ['Made for', 'the trail'], line: 'Stock up for the weekend' },
  },
  shirts: { backdrop: ['#dce9fa', '#b4cdf0'], garments: [['shirt', 1, 'White'], ['shirt', 0, 'Blue']] },
  dresses: { backdrop: ['#fbe4e6', '#f2bcc6'], garments: [['dress', 0, 'Black'], ['dress', 1, 'Pink']] },
  tees: { backdrop: ['#def3ea', '#aedccb'], garments: [['t-shirt', 0, 'White'], ['t-shirt', 1, 'Green']] },
  footwear: { backdrop: ['#fdefd8', '#f7d199'], garments: [['sneaker', 1, 'Grey'], ['sneaker', 0, 'Orange']] },
  bags: { backdrop: ['#f3e8dc', '#e0c6ab'], garments: [['bag', 1, 'Red'], ['bag', 0, 'Tan']] },
  watches: { backdrop: ['#e7e6f5', '#c3c2e4'], garments: [['watch', 0, 'Black'], ['watch', 1, 'Brown']] },
} satisfies Record<string, Scene>;

export type SceneName = keyof typeof scenes;

/**
 * The name is limited to the keys of the table, so a misspelt scene fails to compile. The ending
 * must stay the same as the one bannerPictures compares.
 */
export const bannerUrl = (name: SceneName) => `${here}/banners/${name}.svg`;

/** Serves the pictures of `bannerUrl`. */
export const bannerPictures: Service = (path) => {
  // Compares the whole file name, so `winter.svg` finds a scene, but `winter` or `winter.png`
  // gives undefined.
  const scene: Scene | undefined = Object.entries(scenes).find(([name]) => `${name}.svg` === path)?.[1];
  if (!scene) return undefined;
  const { backdrop, garments, text } = scene;
  // The garments fill a square of 450 at the right edge. A banner shifts them by 800 - 450 = 350,
  // which leaves the left side to the caption; a tile shifts them by 0.
  const width = text ? 800 : 450;
  return svgReply(
    `0 0 ${width} 450`,
    `<linearGradient id="backdrop" x2="1" y2="1">
      <stop offset="0" stop-color="${backdrop[0]}"/><stop offset="1" stop-color="${backdrop[1]}"/>
    </linearGradient>
    <rect width="${width}" height="450" fill="url(#backdrop)"/>
    <g transform="translate(${width - 450} 0)">
      <circle cx="240" cy="225" r="250" fill="#fff" fill-opacity=".1"/>
      <circle cx="240" cy="225" r="180" fill="#fff" fill-opacity=".3"/>
      <g transform="translate(168 8) rotate(9) scale(.78)">${draw(garments[0])}</g>
      <g transform="translate(-8 96) rotate(-6) scale(.92)">${draw(garments[1])}</g>
    </g>${text ? caption(text) : ''}`,
  );
};

/**
 * The strings go into the markup as they are, so a scene's text must write an ampersand as an
 * entity. The button's rectangle has no fill of its own and takes the group's white, which is why
 * its label sets a dark one.
 */
const caption = ({ kicker, headline, line }: NonNullable<Scene['text']>) => `
  <g font-family="Roboto, Arial, sans-serif" fill="#fff">
    <text x="44" y="92" font-size="23" font-weight="700" fill="#f3cf7a">${kicker}</text>
    <text x="42" y="164" font-size="62" font-weight="700">${headline[0]}</text>
    <text x="42" y="230" font-size="62" font-weight="700">${headline[1]}</text>
    <text x="44" y="278" font-size="23">${line}</text>
    <rect x="44" y="320" width="186" height="58" rx="29"/>
    <text x="137" y="358" font-size="25" font-weight="700" text-anchor="middle" fill="#26283a">Shop now</text>
  </g>`;
