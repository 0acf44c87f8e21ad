import { createAsyncStorage } from '@react-native-async-storage/async-storage';
import type { TextStore } from './text-store';

const storage = createAsyncStorage('kov');

export const deviceTexts: TextStore = {
  get: storage.getItem,
  put: storage.setItem,
  remove: storage.removeItem,
};
