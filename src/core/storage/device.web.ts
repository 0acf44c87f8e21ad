import type { TextStore } from './text-store';

export const deviceTexts: TextStore = {
  get: async (key) => localStorage.getItem(key),
  put: async (key, text) => localStorage.setItem(key, text),
  remove: async (key) => localStorage.removeItem(key),
};
