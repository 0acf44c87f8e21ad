/*
 * Hands a theme's tokens to everything below it through context, and reports wrong use from
 * effects, after the render. An unknown theme falls back to `VedaduTheme`.
 */
import { type ReactNode, useEffect } from 'react';
import { throwError } from './log';
import { loadFont, PrivateTheme, type Tokens, TokensContext, VedaduTheme, VelmarTheme } from './theme';

export interface KovVIZRootPropsType {
  theme: Tokens;
  children: ReactNode;
}

const report = (description: string) => throwError({ origin: 'KovVIZRoot', description });

/**
 * Shared by all instances. Unmounting lowers it, so replacing a root isn't reported as a second
 * one.
 */
let roots = 0;

/** Provides a theme's tokens. The application has a single root, inside `KovTheme`. */
export function KovVIZRoot({ theme, children }: KovVIZRootPropsType) {
  // Compared by identity, so a copy with equal values counts as unknown.
  const known = [VedaduTheme, VelmarTheme, PrivateTheme].includes(theme as typeof VedaduTheme);

  useEffect(() => {
    roots += 1;
    if (roots > 1) report('Apenas um componente "KovVIZRoot" pode ser utilizado no projeto.');
    loadFont();
    return () => {
      roots -= 1;
    };
  }, []);
  useEffect(() => {
    if (!known) report('A prop "theme" está com um valor inválido.');
    if (!children) report('A prop "children" está com um valor inválido.');
  }, [known, children]);

  return <TokensContext value={known ? theme : VedaduTheme}>{children}</TokensContext>;
}
