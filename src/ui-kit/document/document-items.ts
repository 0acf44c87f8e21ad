import { isPdf, PICKED_TYPES } from './kinds';

export interface DocumentItem {
  key?: string;
  name?: string;
  /** Required by the screen, so its row is shown even while the document is missing. */
  required?: boolean;
  base64?: string;
  /** Thumbnail of a document that hasn't been loaded yet. */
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

/** Required documents come first, then those that the customer has added. */
export const requiredFirst = (items: DocumentItem[]) => [
  ...items.filter(({ required }) => required),
  ...items.filter(({ required }) => !required),
];

/** Customers can add documents once all required ones are there, up to the limit. */
export function mayAdd(items: DocumentItem[], limits: Limits) {
  const isFull = items.length > 0 && items.length >= limitFor(items.find(holdsDocument)?.type, limits);
  return !isFull && items.every((item) => !item.required || holdsDocument(item));
}

export const hasRoomFor = (type: string, items: DocumentItem[], limits: Limits) => items.length < limitFor(type, limits);

/**
 * What can be chosen for a document. If the screen asks for a certain type, only that. Otherwise all documents must be of the same kind,
 * unless the screen allows several. The existing ones decide which kind that is.
 */
export function acceptedKinds(items: DocumentItem[], multiFormat?: boolean, asked?: string): string[] {
  const { IMAGE, PDF } = PICKED_TYPES;
  const type = multiFormat ? undefined : (asked ?? items.find((item) => item.type && holdsDocument(item))?.type);
  return type ? [isPdf(type) ? PDF : IMAGE] : [IMAGE, PDF];
}
