import { useSyncExternalStore } from 'react';
import { createPalette, type Palette } from './palette';
import { PrivateTheme, type Tokens, VedaduTheme, VelmarTheme } from './tokens';

/** A theme. The newer components use its tokens, the classic ones its palette. */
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

/** An empty or unknown id selects the standard theme. */
export function changeTheme(id?: string) {
  const next = themes.find((each) => each.id === id) ?? standard;
  if (next === active) return;
  active = next;
  for (const listener of listeners) listener();
}

/** The classic components also have an older look. To use it, call this with false before anything is drawn. */
export function setNewerLook(on: boolean) {
  newerLook = on;
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Only for the application's root. Components use `useTokens`. */
export const useActiveTheme = () => useSyncExternalStore(subscribe, activeTheme);

export const SceneVIZ = {
  /** The active theme's tokens, for code that can't use hooks. */
  get tokens() {
    return active.tokens;
  },
};
