import type { TextStore } from './text-store';

const ofPage = new Map<string, string>();
const inMemory = {
  getItem: (key: string) => ofPage.get(key) ?? null,
  setItem: (key: string, text: string) => void ofPage.set(key, text),
  removeItem: (key: string) => void ofPage.delete(key),
};

/** Some browsers don't allow a page to store anything. Then data lasts as long as the page. */
function storage() {
  try {
    return window.localStorage;
  } catch {
    return inMemory;
  }
}

export const deviceTexts: TextStore = {
  get: async (key) => storage().getItem(key),
  put: async (key, text) => storage().setItem(key, text),
  remove: async (key) => storage().removeItem(key),
};
