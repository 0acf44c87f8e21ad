// The products, drawn with simple shapes on an area of 100 by 100. `c` is the colour of the product, `i` is ink, `w` white and
// `s` a shadow.
const i = '#10282F';
/**
 * Also cuts details out of the coloured shapes, such as the strap of the bag or the buttons of the
 * console.
 */
const w = '#FFFFFF';
/**
 * Being translucent, it darkens whatever colour lies below, so it suits any product colour. It has
 * to be painted after the shape it shades.
 */
const s = 'rgba(16, 40, 47, 0.14)';

/**
 * Takes a complete SVG colour such as `#C8553D` and returns bare shapes without an `<svg>` around
 * them. The caller adds that, and scales and moves the shapes as one group.
 */
type Draw = (c: string) => string;

/**
 * `x` and `y` are the upper left corner. `rx` rounds the corners, and 0 keeps them square.
 */
const box = (x: number, y: number, width: number, height: number, fill: string, rx = 4) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${rx}" fill="${fill}"/>`;
const dot = (cx: number, cy: number, r: number, fill: string) => `<circle cx="${cx}" cy="${cy}" r="${r}" fill="${fill}"/>`;
/**
 * The stroke lies half inside and half outside the radius: the bicycle's wheel with centre 24,
 * radius 18 and width 5 spans 3.5 to 44.5.
 */
const ring = (cx: number, cy: number, r: number, width: number) =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="none" stroke="${i}" stroke-width="${width}"/>`;
const form = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
/**
 * Without `fill="none"` SVG would fill the open path with black. The round ends reach half the
 * width beyond the last point.
 */
const line = (d: string, stroke: string, width = 5) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

// biome-ignore format: one thing a line
export const drawings = {
  // Shapes are painted in the order in which they are joined. The band ends at y = 62, and the
  // cups from y = 54 on cover its ends.
  headphones: (c) => line('M22 62V50a28 28 0 0 1 56 0v12', i, 7) + box(14, 54, 18, 32, c, 8) + box(68, 54, 18, 32, c, 8),
  speaker: (c) => box(26, 10, 48, 80, c, 14) + dot(50, 32, 9, s) + dot(50, 62, 19, i) + dot(50, 62, 9, c),
  // The shadow ends in the same rounded lower corners as the screen, from x = 34 to 66 and down to
  // y = 82, so it doesn't spill onto the case.
  phone: (c) => box(30, 8, 40, 84, i, 9) + box(34, 14, 32, 68, c, 4) + dot(50, 87, 2.5, w) + form('M34 60l12-14 10 10 10-12v34a4 4 0 0 1-4 4H38a4 4 0 0 1-4-4z', s),
  laptop: (c) => box(18, 20, 64, 46, i, 6) + box(23, 25, 54, 36, c, 2) + form('M8 70h84l-6 10H14z', '#8FA3A8') + box(42, 70, 16, 4, i, 2),
  // The strap is one piece from top to bottom, and the case hides its middle.
  watch: (c) => box(36, 6, 28, 88, c, 8) + box(28, 28, 44, 44, i, 13) + box(34, 34, 32, 32, w, 8) + line('M50 42v9l7 5', i, 4),
  television: (c) => box(8, 18, 84, 54, i, 5) + box(12, 22, 76, 46, c, 2) + form('M12 60l22-20 16 14 12-10 26 22v2H12z', s) + line('M34 84h32M50 72v12', i, 6),
  console: (c) => form('M28 32h44c14 0 20 40 14 44-8 5-16-10-22-14H36c-6 4-14 19-22 14-6-4 0-44 14-44z', c) + line('M34 42v14M27 49h14', w, 5) + dot(64, 46, 4, w) + dot(73, 52, 4, w),
  coffee: (c) => form('M24 12h44v14H42v42h30v18H24z', c) + form('M46 44h24l-4 24H50z', w) + form('M48 54h20l-2 14H50z', '#7A4A28') + dot(33, 30, 4, w),
  blender: (c) => form('M32 10h36l-5 50H37z', '#CFE4E6') + form('M34 34h32l-3 26H37z', c) + form('M36 60h28l6 30H30z', i) + dot(50, 76, 6, w) + box(38, 5, 24, 7, i, 3),
  // The light comes last and is translucent, so the pole still shows through it.
  lamp: (c) => form('M34 12h32l14 34H20z', c) + line('M50 46v38', i, 5) + box(32, 82, 36, 8, i, 4) + form('M28 46h44l6 10H22z', 'rgba(255, 184, 56, 0.35)'),
  pan: (c) => box(14, 42, 56, 36, c, 10) + box(10, 36, 64, 8, i, 4) + line('M74 50h18', i, 8) + dot(42, 30, 5, i),
  chair: (c) => box(30, 8, 40, 44, c, 12) + box(24, 52, 52, 12, c, 6) + line('M32 64l-6 28M68 64l6 28', '#9A6B3F', 6),
  plant: (c) => form('M50 54C20 50 20 22 26 14c18 4 24 20 24 40z', '#2E8B63') + form('M50 54c30-4 30-32 24-40-18 4-24 20-24 40z', '#3FA579') + form('M32 56h36l-5 34H37z', c),
  // The ring comes after the seams, so that it closes the outline over their outer ends.
  ball: (c) => dot(50, 50, 38, w) + form('M50 32l17 12-6 20H39l-6-20z', c) + line('M50 32V13M67 44l19-6M61 64l11 17M39 64L28 81M33 44l-19-6', i, 3) + ring(50, 50, 38, 3),
  shoe: (c) => form('M10 34c8 6 18 6 26-4l22 24c10 4 30 4 32 18v6H10z', c) + box(8, 74, 84, 10, w, 5) + line('M42 44l8-6M50 52l8-6', w, 4),
  // The label is as wide as the body, from x = 30 to 70, which is why its corners are square.
  bottle: (c) => box(40, 6, 20, 14, i, 4) + form('M36 20h28c6 8 6 12 6 18v46a8 8 0 0 1-8 8H38a8 8 0 0 1-8-8V38c0-6 0-10 6-18z', c) + box(30, 48, 40, 18, w, 0),
  bag: (c) => line('M36 28v-8a14 14 0 0 1 28 0v8', i, 6) + box(20, 24, 60, 66, c, 16) + box(28, 52, 44, 28, s, 8) + line('M42 62h16', w, 4),
  perfume: (c) => box(42, 6, 16, 16, i, 3) + box(36, 20, 28, 8, '#D2B06E', 2) + box(22, 28, 56, 62, c, 12) + box(32, 46, 36, 24, w, 4) + line('M40 58h20', i, 3),
  shirt: (c) => form('M34 12c6 8 26 8 32 0l26 16-10 20-10-5v47H28V43l-10 5L8 28z', c) + form('M34 12c6 8 26 8 32 0l-5-3c-5 5-17 5-22 0z', s),
  glasses: (c) => dot(28, 54, 18, c) + dot(72, 54, 18, c) + line('M46 52c2-5 6-5 8 0M10 50L6 36M90 50l4-14', i, 5) + line('M20 50l8-8M64 50l8-8', w, 3),
  book: (c) => form('M16 14h58a8 8 0 0 1 8 8v66H24a8 8 0 0 1-8-8z', c) + box(22, 76, 60, 10, w, 3) + line('M34 32h32M34 44h20', w, 5),
  // Just one block takes the product's colour, the others keep theirs.
  blocks: (c) => box(10, 52, 38, 38, c, 5) + box(52, 52, 38, 38, '#FFB938', 5) + form('M50 8l22 38H28z', '#C8553D') + dot(29, 71, 9, w) + box(62, 62, 18, 18, w, 2),
  bicycle: (c) => line('M24 66L40 36h28l8 30M40 36l14 30h-30M54 66l14-30-4-12h10M34 30h12', c, 5) + ring(24, 66, 18, 5) + ring(76, 66, 18, 5),
  bowl: (c) => form('M10 52h80l-10 34H20z', c) + form('M18 52c4-18 16-12 20-20 8-6 14 4 20 2 10-2 18 6 22 18z', '#9A6B3F') + form('M42 66h16l4-4v14l-4-4H42l-4 4V62z', w),
  // The handle starts at x = 66, behind the cup that reaches to 68, so no gap shows between them.
  mug: (c) => line('M66 40h10a10 10 0 0 1 0 28H66', c, 7) + box(22, 28, 46, 58, c, 10) + line('M36 20c-4-5 4-7 0-12M52 20c-4-5 4-7 0-12', '#8FA3A8', 4) + dot(45, 57, 10, w),
  cream: (c) => box(28, 16, 44, 20, i, 6) + box(20, 34, 60, 52, c, 14) + box(30, 50, 40, 20, w, 4) + line('M40 60h20', i, 3),
  umbrella: (c) => form('M50 12c24 0 40 18 40 40-8-7-18-7-26 0-8-7-20-7-28 0-8-7-18-7-26 0 0-22 16-40 40-40z', c) + line('M50 48v32a9 9 0 0 1-18 0', i, 5) + line('M50 12V6', i, 5),
  cap: (c) => form('M14 60c0-26 16-40 36-40s36 14 36 40z', c) + form('M44 60h50c2 10-20 14-50 4z', i) + dot(50, 19, 5, i) + line('M50 24v34', s, 4),
  notebook: (c) => box(22, 10, 60, 80, c, 6) + box(36, 26, 36, 18, w, 3) + line('M16 24h12M16 40h12M16 56h12M16 72h12', i, 5),
  brush: (c) => box(10, 56, 46, 14, c, 7) + form('M52 50h34a4 4 0 0 1 4 4v18a4 4 0 0 1-4 4H52z', i) + line('M60 50V36M68 50V36M76 50V36M84 50V36', '#CFE4E6', 5),
} satisfies Record<string, Draw>;

/**
 * `satisfies` checks the functions but keeps the exact keys, so a new drawing extends this type by
 * itself. Its key must not contain a hyphen, because `drawProduct` splits names there.
 */
export type Drawing = keyof typeof drawings;
