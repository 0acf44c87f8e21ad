import { useMemo } from 'react';
import * as kit from './components';
import { type Tokens, useTokens } from './theme';

/** The sheets of all components, each made when it is first asked for. */
function sheets(tokens: Tokens): Record<string, any> {
  const theme = {};
  const factories = kit as unknown as Record<string, (from: Tokens) => any>;
  // Asking for the names alone loads none of the components.
  for (const name of Object.keys(kit)) {
    if (name.endsWith('Styles')) Object.defineProperty(theme, name, { get: () => factories[name](tokens) });
  }
  return theme;
}

/**
 * The tokens, and every component's style sheet under its published name, such as `theme.CardStyles`.
 * It brings the whole kit along: a component that needs tokens alone takes `useTokens`.
 */
export function useTheme() {
  const tokens = useTokens();
  return useMemo(() => ({ tokens, theme: sheets(tokens) }), [tokens]);
}
