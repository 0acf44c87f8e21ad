import { useMemo } from 'react';
import * as kit from './components';
import { type Tokens, useTokens } from './theme';

/** The style sheets of all components, each created on first use. */
function sheets(tokens: Tokens): Record<string, any> {
  const theme = {};
  const factories = kit as unknown as Record<string, (from: Tokens) => any>;
  // Reading only the names doesn't load the components.
  for (const name of Object.keys(kit)) {
    if (name.endsWith('Styles')) Object.defineProperty(theme, name, { get: () => factories[name](tokens) });
  }
  return theme;
}

/**
 * Returns the tokens and every component's style sheet, such as `theme.CardStyles`. It loads the whole kit, so use `useTokens` if
 * you only need tokens.
 */
export function useTheme() {
  const tokens = useTokens();
  return useMemo(() => ({ tokens, theme: sheets(tokens) }), [tokens]);
}
