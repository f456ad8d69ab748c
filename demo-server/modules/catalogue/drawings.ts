import type { kinds } from './styles';

// SVG drawings in a box of 400 by 400. "currentColor" stands for the product's colour; "#shade" is in `pictures.ts`.

const cloth = (d: string) =>
  `<path d="${d}" fill="currentColor"/><path d="${d}" fill="url(#shade)" stroke="#000" stroke-opacity=".16"/>`;
const fill = (colour: string, opacity: number, d: string) =>
  `<path d="${d}" fill="${colour}" fill-opacity="${opacity}"/>`;
const line = (colour: string, opacity: number, width: number, d: string, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-opacity="${opacity}" stroke-width="${width}" ${more}/>`;
const dark = (d: string, opacity = 0.16) => fill('#000', opacity, d);
const seam = (d: string, width = 1.5) => line('#000', 0.2, width, d);
const stitch = (d: string, colour = '#fff') => line(colour, 0.6, 1.2, d, 'stroke-dasharray="4 4"');
const dot = (x: number, y: number, r: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${colour}" stroke="#000" stroke-opacity=".2"/>`;
const repeat = (count: number, draw: (index: number) => string) => [...Array(count).keys()].map(draw).join('');
/** The left half and its mirror image. */
const both = (half: string) => `${half}<g transform="matrix(-1 0 0 1 400 0)">${half}</g>`;

const [gold, ivory, leather] = ['#e2b659', '#fbf8f0', '#5a3b26'];

const longSleeves = both(cloth('M128 72Q98 82 90 124L56 312l36 8 42-158z') + dark('M60 292l-4 20 36 8 5-20z'));
const shortSleeves = both(cloth('M132 78Q104 86 88 112l-36 58 54 30 28-44z') + seam('M57 162l54 30'));
const torso = 'M168 54l-42 19q10 50 0 92l-4 171q78 20 156 0l-4-171q-10-42 0-92l-42-19z';
const folds = both(dark('M126 165q14 70 6 173l-10-2z', 0.08) + dark('M150 240q10 50 4 102l10 2q-2-60-14-104z', 0.05));
const crewNeck = `${dark('M168 54q32 50 64 0z', 0.3)}${line('#000', 0.14, 9, 'M165 59q35 52 70 0')}`;
const shirtFront = [
  dark('M168 54h64l-32 44z', 0.3),
  seam('M193 98v248M207 98v248'),
  repeat(6, (row) => dot(200, 116 + row * 41, 3.2, ivory)),
  both(cloth('M170 46l30 50-26 22-19-54z') + fill('#fff', 0.2, 'M170 46l30 50-26 22-19-54z')),
].join('');
const hem = dark('M122 318q78 20 156 0v18q-78 20-156 0z') + repeat(15, (rib) => seam(`M${130 + rib * 10} 329v10`, 1));
const legs = 'M140 44h120q16 70 12 130l-10 186h-48l-14-212-14 212h-48l-10-186q-4-60 12-130z';
const waistband = `${dark('M140 44h120l4 20H136z')}${dot(200, 54, 4, gold)}${seam('M200 64v84M214 64v44q0 14-14 16')}`;
const bodice = 'M166 38h14q20 44 40 0h14q2 36 14 52l-16 66h-64l-16-66q12-16 14-52z';
const gown = 'M168 154h64q44 90 72 194-104 34-208 0 28-104 72-194z';
const pleats = (top: number, bottom: number, spread: number) =>
  repeat(7, (at) => dark(`M${176 + at * 8} ${top}L${194 + (at - 3) * spread} ${bottom}h12z`, 0.11));
const shoe = 'M52 262q-6-60 8-106 28 30 72 8l22-30q50 60 112 76 76 14 84 52z';
const laces = repeat(5, (at) => line(ivory, 1, 6, `M${166 + at * 18} ${150 + at * 12}l-16 20`));
const crown = 'M76 238q-4-124 112-124 106 0 108 124-110-20-220 0z';
const peak = 'M150 230q80-14 146 0 56 18 66 54-70 4-120-16-44-20-92-38z';
const cap = [
  cloth(crown),
  seam('M188 114q-56 34-52 116M188 114q48 30 44 112'),
  cloth(peak) + dark(peak),
  stitch('M196 238q90-8 144 36'),
  dot(188, 113, 8, 'currentColor'),
].join('');
const loop = cloth('M112 96q8-48 88-48t88 48q0 66-88 70-88-4-88-70z') + dark('M144 84q56-34 112 0-56 44-112 0z', 0.34);
const tails = cloth('M140 130h66l-12 190h-70z') + cloth('M196 140l62-14 24 212-70 8z');
const strap = cloth('M170 30h60l8 110v120l-8 110h-60l-8-110V140z');
const dial = (rim: string, face: string, ink: string) =>
  [
    line(rim, 1, 16, 'M276 200h8'),
    dot(200, 200, 76, rim) + dot(200, 200, 66, face),
    repeat(12, (hour) => line(ink, 0.8, hour % 3 ? 2 : 4, 'M200 142v9', `transform="rotate(${hour * 30} 200 200)"`)),
    line(ink, 1, 4, 'M172 180l28 20 38-28') + line('#c8553d', 1, 1.5, 'M202 190l-12 60') + dot(200, 200, 4, rim),
  ].join('');

/** The looks of each kind, which its styles take in turn. */
export const drawings: Record<keyof typeof kinds, string[][]> = {
  shirt: [
    [longSleeves, cloth(torso), folds, seam('M224 140h36v36l-18 8-18-8z'), shirtFront],
    [
      shortSleeves,
      cloth(torso),
      both(repeat(4, (at) => line('#7d93b5', 0.4, 3, `M${138 + at * 14} 76v260`))),
      shirtFront,
    ],
  ],
  't-shirt': [
    [shortSleeves, cloth(torso), folds, crewNeck, stitch('M124 326q76 20 152 0')],
    [
      shortSleeves,
      cloth(torso),
      repeat(5, (at) => line(ivory, 0.7, 7, `M130 ${204 + at * 26}q70 12 140 0`)),
      crewNeck,
      dark('M220 126h38v38l-19 9-19-9z'),
    ],
  ],
  trousers: [
    [cloth(legs), waistband, both(seam('M160 64q-6 30-28 44M164 130l-2 212') + dark('M137 342h50l-1 18h-48z'))],
    [
      cloth(legs),
      waistband,
      both(stitch('M174 66q0 34-40 34M134 110q-2 90 9 236', gold) + dot(172, 72, 2.5, gold)),
      both(fill('#fff', 0.08, 'M162 124q26 60 0 150-24-90 0-150z') + fill('#fff', 0.3, 'M137 340h50l-1 20h-48z')),
    ],
  ],
  jacket: [
    [
      longSleeves,
      cloth(torso),
      fill(ivory, 1, 'M168 54h64l-32 156z'),
      both(cloth('M168 52l32 158-50-94 14-12-16-10z') + dark('M168 52l32 158-50-94 14-12-16-10z')),
      both(dark('M134 262h42v12h-42z', 0.24)),
      seam('M200 210v90l-14 46M200 300l14 46') + dot(207, 226, 5, gold) + dot(207, 262, 5, gold),
    ],
    [
      longSleeves,
      cloth(torso),
      repeat(18, (wale) => line('#000', 0.07, 2, `M${132 + wale * 8} 80v250`)),
      hem + dark('M168 54h64l-32 44z', 0.3) + seam('M200 98v248'),
      both(dark('M140 138h42v14l-21 8-21-8z', 0.24) + seam('M142 152v36h38v-36') + dot(161, 150, 3, gold)),
      both(fill('#eadfc8', 1, 'M170 44l30 52-30 26q-26-24-22-58z')),
      repeat(5, (row) => dot(200, 124 + row * 48, 4, gold)),
    ],
  ],
  jumper: [
    [
      longSleeves,
      cloth(torso),
      crewNeck + hem,
      repeat(3, (row) => line(ivory, row === 1 ? 1 : 0.5, 7, `M134 ${144 + row * 26}${'l11-13 11 13'.repeat(6)}`)),
    ],
    [
      longSleeves,
      cloth(torso),
      folds,
      hem,
      dark('M168 54h64l-32 62z', 0.3),
      line('#000', 0.14, 9, 'M165 58l35 64 35-64'),
    ],
  ],
  dress: [
    [cloth(gown), pleats(162, 358, 28), cloth(bodice), dark('M166 146h68l2 16h-72z', 0.3)],
    [
      cloth(gown),
      pleats(162, 358, 28),
      cloth(bodice),
      line(gold, 1, 12, 'M170 154h60') + line(gold, 1, 3, 'M104 334q96 32 192 0M178 46q22 50 44 0'),
      repeat(9, (at) => dot(120 + at * 20, 334 - (at - 4) ** 2, 4, gold)),
      repeat(7, (at) => dot(140 + at * 20, 310 - (at - 3) ** 2, 2.5, gold)),
    ],
  ],
  skirt: [
    [
      cloth('M146 92h108q40 90 62 204-116 36-232 0 22-114 62-204z'),
      dark('M146 92h108l9 22H137z', 0.24) + both(seam('M162 114l-26 192M150 114q-4 34-28 42')),
      seam('M208 114v200') + repeat(5, (row) => dot(198, 134 + row * 38, 5, gold)),
    ],
    [
      cloth('M116 240h168l26 104q-110 34-220 0z'),
      cloth('M138 140h124l26 104q-88 26-176 0z'),
      cloth('M158 50h84l24 96q-66 20-132 0z'),
      pleats(70, 354, 29) + dark('M158 50h84l5 20h-94z', 0.24),
    ],
  ],
  sneaker: [
    [
      cloth(shoe),
      laces + stitch('M62 200q40 10 44 56M140 180q50 56 116 56'),
      fill(ivory, 1, 'M288 216q56 14 62 46h-76q-2-28 14-46zM48 258h304q8 16 0 32H54q-12-14-6-32z'),
      line(leather, 0.7, 3, 'M50 272h302') + seam('M54 290h298'),
    ],
    [
      cloth(shoe),
      dark('M52 262q-4-40 0-68 50 10 66 68zM270 262q0-30 18-46 56 14 62 46z', 0.34),
      laces + stitch('M128 236q70 14 132-4'),
      fill(ivory, 1, 'M46 246q130 26 308 10 4 22-24 30H52q-14-18-6-40z'),
      line('#26283a', 1, 8, 'M54 288h276') + repeat(11, (lug) => line('#26283a', 1, 8, `M${62 + lug * 25} 294h8`)),
    ],
  ],
  bag: [
    [
      line(leather, 1, 11, 'M160 132q0-52 40-52t40 52'),
      cloth('M84 128h232q14 0 14 14v164q0 16-16 16H86q-16 0-16-16V142q0-14 14-14z'),
      dark('M84 128h232q14 0 14 14v74q0 24-26 24H96q-26 0-26-24v-74q0-14 14-14z'),
      stitch('M80 144v70q0 16 18 16h204q18 0 18-16v-70'),
      both(fill(leather, 1, 'M122 128h20v146l-10 10-10-10z') + line(gold, 1, 4, 'M119 236h26v22h-26z')),
    ],
    [
      cloth('M104 156h192l30 156q2 20-20 20H94q-22 0-20-20z'),
      both(dark('M104 156l14 176H94q-22 0-20-20z') + stitch('M112 166l14 156')),
      line(leather, 1, 9, 'M152 190q-6-124 48-124t48 124'),
      both(dot(152, 194, 8, gold)) + line(gold, 1, 9, 'M188 250h24'),
    ],
  ],
  cap: [
    [cap, fill(ivory, 1, 'M236 200l16-36 9 16 5-8 13 30z')],
    [cap, dot(160, 160, 3, ivory), dot(250, 160, 3, ivory), stitch('M82 226q104-20 208-4')],
  ],
  scarf: [
    [
      tails,
      repeat(4, (at) =>
        line(ivory, 0.85, 9, `M${136 - at * 2} ${204 + at * 30}h58M${210 + at * 2.5} ${226 + at * 30}l56-7`),
      ),
      repeat(8, (at) => line('currentColor', 1, 4, `M${127 + at * 9} 320v20M${215 + at * 9} ${345 - at}l2 20`)),
      loop,
    ],
    [
      cloth('M196 140q-76 70-70 170l40 40q44-90 44-210z') + cloth('M196 140q4 110 50 190l42-44q-14-96-76-150z'),
      line(gold, 1, 4, 'M129 298l41 40M243 318l41-44'),
      repeat(5, (at) => dot(184 - at * 7, 190 + at * 25, 4, gold) + dot(220 + at * 8, 186 + at * 22, 4, gold)),
      loop + cloth('M178 140q22-12 44 0 6 26-22 40-28-14-22-40z'),
    ],
    [
      cloth('M92 170h216v160H92z') + dark('M92 170h216v16H92z') + cloth('M80 130h240v44H80z'),
      fill(gold, 1, 'M184 130h32v200h-32z') + both(line(gold, 1, 12, 'M200 126q-30-66-62-40-16 34 62 40z')),
    ],
  ],
  watch: [
    [strap, both(stitch('M177 36l-6 94M177 364l-6-94')), dial('#9aa0ab', '#2b3a34', ivory)],
    [strap, repeat(3, (hole) => dot(200, 306 + hole * 20, 3, '#26283a')), dial(gold, ivory, '#26283a')],
  ],
};
