import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { KovVIZRoot } from '@/design-system/root';
import { changeTheme, setNewerLook, useActiveTheme } from '@/design-system/theme';
import { type Held, useHandle } from '../held';
import { KovLoaderIndicator } from '../overlays/KovLoaderIndicator';

interface Props extends Held<{ changeTheme(id: string): void }> {
  /** A theme's id. An empty or unknown one selects the standard theme. If it is absent, the theme doesn't change. */
  theme?: string;
  /** False selects the older look of the classic components. */
  mobile35Pilot?: boolean;
  /** For content above the screens, which only needs the theme. */
  onlyKovRoot?: boolean;
  children?: ReactNode;
}

const InsideTheme = createContext(false);

/** Draws its children in the customer's theme. The outermost one is responsible for the whole application. */
export function KovTheme({ theme, mobile35Pilot, onlyKovRoot, children, ...held }: Props) {
  const isInner = useContext(InsideTheme);
  useState(() => mobile35Pilot !== undefined && setNewerLook(mobile35Pilot));
  useLayoutEffect(() => {
    if (theme !== undefined && !onlyKovRoot) changeTheme(theme);
  }, [theme, onlyKovRoot]);
  useHandle(held, { changeTheme });

  if (isInner) return children;
  return (
    <InsideTheme value={true}>
      <KovThemeRoot>{children}</KovThemeRoot>
    </InsideTheme>
  );
}

export function KovThemeRoot({ children }: { loadedTheme?: object; children?: ReactNode }) {
  const { tokens } = useActiveTheme();
  return (
    <KovVIZRoot theme={tokens}>
      {children}
      <KovLoaderIndicator />
    </KovVIZRoot>
  );
}
