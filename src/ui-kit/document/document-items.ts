import { isPdf, PICKED_TYPES } from './kinds';

export interface DocumentItem {
  key?: string;
  name?: string;
  /** Asked for by the screen: its row stays also while it is empty. */
  required?: boolean;
  base64?: string;
  /** A small picture of a document that is known, but not loaded yet. */
  thumbnail?: any;
  type?: string;
  mimetype?: string;
  disableLeftSwipe?: boolean;
  [more: string]: any;
}

export interface Limits {
  maxItems?: number;
  maxItemsPDF?: number;
}

const limitFor = (type: string | undefined, { maxItems, maxItemsPDF }: Limits) =>
  (isPdf(type) ? maxItemsPDF : maxItems) ?? Number.POSITIVE_INFINITY;

export const holdsDocument = ({ base64, thumbnail }: DocumentItem) => Boolean(base64 || thumbnail);

/** The rows stand in this order: what is asked for, then what the customer added. */
export const inOrder = (items: DocumentItem[]) => [
  ...items.filter(({ required }) => required),
  ...items.filter(({ required }) => !required),
];

/** The customer may add documents once all that are asked for are there, up to the limit. */
export function mayAdd(items: DocumentItem[], limits: Limits) {
  const isFull = items.length > 0 && items.length >= limitFor(items.find(holdsDocument)?.type, limits);
  return !isFull && items.every((item) => !item.required || holdsDocument(item));
}

export const hasRoomFor = (type: string, items: DocumentItem[], limits: Limits) => items.length < limitFor(type, limits);

/** Documents are all of one kind unless the screen takes several. Only those that are there decide. */
export function acceptedKinds(items: DocumentItem[], multiFormat?: boolean): string[] {
  const { IMAGE, PDF } = PICKED_TYPES;
  const first = multiFormat ? undefined : items.find((item) => item.type && holdsDocument(item));
  return first ? [isPdf(first.type) ? PDF : IMAGE] : [IMAGE, PDF];
}
