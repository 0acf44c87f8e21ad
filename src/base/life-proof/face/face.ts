export interface Point {
  x: number;
  y: number;
}

/** For each picture size: the allowed distance between the eyes, and how far the face may be from the centre. In pixels. */
export const resolutions = {
  imagemHD: { width: 720, height: 960, deltaEyeMin: 93, deltaEyeMax: 170, raioCentro: 120 },
  imagemSD: { width: 480, height: 640, deltaEyeMin: 47, deltaEyeMax: 80, raioCentro: 65 },
} as const;
export type Resolution = (typeof resolutions)[keyof typeof resolutions];

/** Approximate positions inside a face that looks at the camera, from its top left corner. */
const places = {
  leftEyePosition: [0.3, 0.38],
  rightEyePosition: [0.7, 0.38],
  leftEarPosition: [0, 0.45],
  rightEarPosition: [1, 0.45],
  leftCheekPosition: [0.22, 0.62],
  rightCheekPosition: [0.78, 0.62],
  noseBasePosition: [0.5, 0.62],
  leftMouthPosition: [0.36, 0.78],
  rightMouthPosition: [0.64, 0.78],
  bottomMouthPosition: [0.5, 0.84],
} as const;
type Landmark = keyof typeof places;

export interface Bounds {
  origin: Point;
  size: { width: number; height: number };
}

export type Face = { faceID: number; bounds: Bounds } & { [L in Landmark]?: Point };

/** A detected face. Position and size are relative to the picture, `turn` is in degrees. */
export interface SeenFace {
  id: number;
  x: number;
  y: number;
  width: number;
  height: number;
  turn: number;
}

/** If the head is turned further, one side of the face isn't visible. */
const MOST_TURN = 18;

export function readFace({ id, x, y, width, height, turn }: SeenFace, picture: { width: number; height: number }): Face {
  const bounds = {
    origin: { x: x * picture.width, y: y * picture.height },
    size: { width: width * picture.width, height: height * picture.height },
  };
  const at = ([right, down]: readonly [number, number]): Point => ({
    x: bounds.origin.x + right * bounds.size.width,
    y: bounds.origin.y + down * bounds.size.height,
  });
  const isWhole = Math.abs(turn) <= MOST_TURN && x >= 0 && y >= 0 && x + width <= 1 && y + height <= 1;
  const landmarks = isWhole ? Object.entries(places).map(([name, place]) => [name, at(place)]) : [];
  return { faceID: id, bounds, ...Object.fromEntries(landmarks) };
}

export const faceHasAllValues = (face?: Face | null): face is Face & { [L in Landmark]: Point } =>
  face != null && (Object.keys(places) as Landmark[]).every((name) => face[name] != null);

/** The last three positions of the nose, oldest first. */
export type FilaEstavelFace = { ID: number; x: number; y: number }[];

export const remember = (queue: FilaEstavelFace, { faceID, noseBasePosition }: Face): FilaEstavelFace =>
  noseBasePosition ? [...queue, { ID: faceID, ...noseBasePosition }].slice(-3) : [];

/** True if it was the same face three times, and it didn't move between the first two. */
export function isEstavelFace([first, second, third]: FilaEstavelFace): boolean {
  if (!third || first.ID !== second.ID || second.ID !== third.ID) return false;
  return Math.trunc(first.x) === Math.trunc(second.x) && Math.trunc(first.y) === Math.trunc(second.y);
}

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** Why the face can't be photographed yet. Undefined if it can. */
export function misplacement(face: Required<Face>, resolution: Resolution): 'far' | 'near' | 'aside' | undefined {
  const eyes = distance(face.leftEyePosition, face.rightEyePosition);
  if (eyes < resolution.deltaEyeMin) return 'far';
  if (eyes > resolution.deltaEyeMax) return 'near';
  const middle = { x: resolution.width / 2, y: resolution.height / 2 };
  return distance(face.noseBasePosition, middle) > resolution.raioCentro ? 'aside' : undefined;
}
