import { contentType, here, type Reply, type Service } from '../../server/http';
import { drawings } from './drawings';
import { type Colour, colours, type kinds } from './styles';

// Plain SVG 1.1 without filters or CSS, which is what the app's image view renders on Android.
// `fill-opacity`, because `opacity` costs an offscreen layer for each shape there.

/** A kind of garment, one of its looks, and a colour. */
export type Garment = readonly [kind: keyof typeof kinds, look: number, colour: Colour];

/** Upright, with the whole garment inside the middle square, so that thumbnails can crop it. */
const views = { front: '0 -50 400 500', detail: '100 40 200 250' };

export const garmentUrl = ([kind, look, colour]: Garment, view: keyof typeof views = 'front') =>
  `${here}/garments/${view}/${look}/${kind}-${colour.toLowerCase()}.svg`;

/** A garment in its box of 400 by 400. */
export function draw([kind, look, colour]: Garment) {
  const shapes = drawings[kind][look % drawings[kind].length] ?? [];
  return `<g stroke-linecap="round" stroke-linejoin="round">${shapes.join('').replaceAll('currentColor', colours[colour])}</g>`;
}

const shade = `<linearGradient id="shade" x2="1" y2=".4">
  <stop offset="0" stop-color="#fff" stop-opacity=".2"/><stop offset=".5" stop-color="#fff" stop-opacity="0"/>
  <stop offset=".5" stop-opacity="0"/><stop offset="1" stop-opacity=".16"/>
</linearGradient>`;

export function svgReply(viewBox: string, content: string): Reply {
  const [, , width, height] = viewBox.split(' ');
  return {
    type: contentType('picture.svg'),
    headers: { 'Cache-Control': 'max-age=3600' },
    body: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}" width="${width}" height="${height}"><defs>${shade}</defs>${content}</svg>`,
  };
}

const isKeyOf = <Table extends object>(table: Table, key: PropertyKey): key is keyof Table => Object.hasOwn(table, key);

/** Serves the pictures of `garmentUrl`. */
export const garmentPictures: Service = (path) => {
  const [, view = '', look, kind = '', colourName] = /^(\w+)\/(\d+)\/(.+)-(\w+)\.svg$/.exec(path) ?? [];
  const colour = Object.keys(colours).find((name) => name.toLowerCase() === colourName) ?? '';
  if (!isKeyOf(drawings, kind) || !isKeyOf(colours, colour) || !isKeyOf(views, view)) return undefined;
  const tint = colours[colour === 'White' ? 'Blue' : colour];
  return svgReply(
    views[view],
    `<rect y="-50" width="400" height="500" fill="#f6f3ee"/>
    <rect y="-50" width="400" height="500" fill="${tint}" fill-opacity=".13"/>
    <circle cx="200" cy="196" r="178" fill="#fff" fill-opacity=".4"/>
    <ellipse cx="200" cy="392" rx="104" ry="8" fill-opacity=".07"/>${draw([kind, Number(look), colour])}`,
  );
};
