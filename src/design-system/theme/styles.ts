import { createContext, useContext, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { defaultTokens, type Tokens } from './tokens';

/** Changes only with the theme, so reading it costs no redrawing. */
export const TokensContext = createContext<Tokens>(defaultTokens);

export const useTokens = () => useContext(TokensContext);

export type StyleFactory<S> = (tokens: Tokens) => S;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

// A style's own members are plain values, but for these.
const isStyle = (value: Record<string, unknown>) =>
  Object.entries(value).every(([key, member]) => !isRecord(member) || key.endsWith('Offset'));

/**
 * Registers the styles of a record with the platform, each when it is first read: most sheets hold more looks than are
 * drawn. Groups of styles and plain values may stand among them.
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

/** A style sheet made from the theme's tokens: once for each theme, when something first draws with it. */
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
  // A factory written inside a component is a new one at each drawing; its sheet stays.
  return useMemo(() => factory(tokens), [tokens]);
}
