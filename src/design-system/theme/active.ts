import { useSyncExternalStore } from 'react';
import { createPalette, type Palette } from './palette';
import { PrivateTheme, type Tokens, VedaduTheme, VelmarTheme } from './tokens';

/** One look of the bank: the newer components read its tokens, the classic ones its palette. */
export interface ThemeRecord {
  id: string;
  tokens: Tokens;
  readonly palette: Palette;
}

function theme(id: string, tokens: Tokens): ThemeRecord {
  let palette: Palette | undefined;
  return {
    id,
    tokens,
    get palette() {
      palette ??= createPalette(tokens);
      palette.mobile35Theme = newerLook;
      return palette;
    },
  };
}

const standard = theme('vedadu_branco', VedaduTheme);
const themes = [standard, theme('velmar', VelmarTheme), theme('private', PrivateTheme)];

let newerLook = true;
let active = standard;
const listeners = new Set<() => void>();

export const activeTheme = () => active;

/** An empty or unknown id means the standard theme. */
export function changeTheme(id?: string) {
  const next = themes.find((each) => each.id === id) ?? standard;
  if (next === active) return;
  active = next;
  for (const listener of listeners) listener();
}

/** The classic components draw their newer look unless the application turns it off, once, before anything is drawn. */
export function setNewerLook(on: boolean) {
  newerLook = on;
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** For the root of the application alone; components read the theme with `useTokens`. */
export const useActiveTheme = () => useSyncExternalStore(subscribe, activeTheme);

export const SceneVIZ = {
  /** Tokens of the active theme, for code that draws without hooks. */
  get tokens() {
    return active.tokens;
  },
};
