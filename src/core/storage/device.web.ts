import { PICTURES, type TextStore } from './text-store';

const ofPage = new Map<string, string>();
const inMemory = {
  getItem: (key: string) => ofPage.get(key) ?? null,
  setItem: (key: string, text: string) => void ofPage.set(key, text),
  removeItem: (key: string) => void ofPage.delete(key),
};

/** Some browsers don't allow a page to store anything. Then data lasts as long as the page. */
function storage() {
  try {
    return window.localStorage ?? inMemory;
  } catch {
    return inMemory;
  }
}

/** Browsers only have space for about twenty banners. When it is used up, the pictures go, so that accounts can still be stored. */
function put(key: string, text: string) {
  const place = storage();
  try {
    place.setItem(key, text);
  } catch (failure) {
    const pictures = Object.keys(place).filter((name) => name.startsWith(`${PICTURES}:`));
    if (pictures.length === 0) throw failure;
    for (const picture of pictures) place.removeItem(picture);
    place.setItem(key, text);
  }
}

export const deviceTexts: TextStore & { keys(): Promise<string[]> } = {
  keys: async () => Object.keys(storage()),
  get: async (key) => storage().getItem(key),
  put: async (key, text) => put(key, text),
  remove: async (key) => storage().removeItem(key),
};
