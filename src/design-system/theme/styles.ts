import { createContext, useContext, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { defaultTokens, type Tokens } from './tokens';

/** The value only changes with the theme, so using this context doesn't cause additional renders. */
export const TokensContext = createContext<Tokens>(defaultTokens);

export const useTokens = () => useContext(TokensContext);

export type StyleFactory<S> = (tokens: Tokens) => S;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

// All members of a style are plain values, except those that end in "Offset".
const isStyle = (value: Record<string, unknown>) =>
  Object.entries(value).every(([key, member]) => !isRecord(member) || key.endsWith('Offset'));

/**
 * Registers each style when it is first read, because most sheets contain more variants than are drawn. The record may also
 * contain groups of styles and plain values.
 */
export function registerStyles<S>(styles: S): S {
  if (!isRecord(styles)) return styles;
  for (const [name, style] of Object.entries(styles)) {
    if (!isRecord(style)) continue;
    if (isStyle(style)) registerWhenRead(styles, name, style);
    else registerStyles(style);
  }
  return styles;
}

function registerWhenRead(styles: Record<string, unknown>, name: string, style: Record<string, unknown>) {
  const read = { configurable: true, enumerable: true };
  Object.defineProperty(styles, name, {
    ...read,
    get() {
      StyleSheet.create({ style });
      Object.defineProperty(styles, name, { ...read, value: style });
      return style;
    },
  });
}

/** Declares a style sheet that depends on the theme. It is created once per theme, on first use. */
export function createStyles<const S>(factory: StyleFactory<S>): StyleFactory<S> {
  const made = new Map<Tokens, S>();
  return (tokens) => {
    let styles = made.get(tokens);
    if (!styles) {
      styles = registerStyles(factory(tokens));
      made.set(tokens, styles);
    }
    return styles;
  };
}

export function useStyles<const S>(factory: StyleFactory<S>): S {
  const tokens = useTokens();
  // If the factory is written inside a component, it is a new function on every render. The sheet must not be.
  return useMemo(() => factory(tokens), [tokens]);
}
