/*
 * Draws storefronts and partner buildings as small SVGs. The link carries a kind and an id, and
 * the service reads both back from the path, so nothing is stored and an id keeps its colour.
 */
import { here, type Service } from '../../server/http';
import { svgReply } from './pictures';
import { colours } from './styles';

/**
 * White is left out because it paints the odd awning stripes, which would vanish on a white shop.
 */
const { White, ...paints } = colours;

const awning = [0, 1, 2, 3, 4]
  .map(
    (stripe) =>
      `<path d="M${15 + stripe * 14} 34h14v12a7 7 0 0 1-14 0z" fill="${stripe % 2 ? White : 'currentColor'}"/>`,
  )
  .join('');

const buildings = {
  store: `<path d="M20 40h60v42H20z" fill="#fff"/><path d="M26 59h25v15H26z" fill="currentColor" fill-opacity=".35"/>
    <path d="M58 59h15v23H58zM23 22h54l8 12H15z" fill="currentColor"/>${awning}`,
  partner: `<path d="M54 44h26v38H54z" fill="#fff"/><path d="M22 20h38v62H22z" fill="currentColor"/>
    <path d="M29 32h24M29 44h24M29 56h24" stroke="#fff" stroke-width="7" stroke-dasharray="9 6"/>
    <path d="M36 68h10v14H36z" fill="#fff"/>
    <path d="M70 51v24" stroke="currentColor" stroke-opacity=".45" stroke-width="8" stroke-dasharray="6 4"/>`,
};

/** The picture of a store or partner. Every ninth has none, as in a real tenant. */
export const shopFrontUrl = (kind: keyof typeof buildings, id: number) =>
  id % 9 ? `${here}/shop-fronts/${kind}-${id}.svg` : null;

/** Serves the pictures of `shopFrontUrl`. */
export const shopFrontPictures: Service = (path) => {
  const [, kind, id] = /^(\w+)-(\d+)\.svg$/.exec(path) ?? [];
  // The remainder picks one of the eleven paints in their declared order: id 12 gives 1, so Blue.
  // Adding or reordering colours repaints existing shops.
  const paint = Object.values(paints).at(Number(id) % Object.keys(paints).length);
  if ((kind !== 'store' && kind !== 'partner') || !paint) return undefined;
  const picture = `<path d="M0 0h100v100H0z" fill="#f6f3ee"/><path d="M0 0h100v100H0z" fill="currentColor" fill-opacity=".2"/>
    <path d="M0 82h100v18H0z" fill="currentColor" fill-opacity=".25"/>${buildings[kind]}`;
  // One replacement tints walls, ground and building alike.
  return svgReply('0 0 100 100', picture.replaceAll('currentColor', paint));
};
