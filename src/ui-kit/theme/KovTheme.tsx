import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { KovVIZRoot } from '@/design-system/root';
import { changeTheme, setNewerLook, useActiveTheme } from '@/design-system/theme';
import { type Held, useHandle } from '../held';
import { KovLoaderIndicator } from '../overlays/KovLoaderIndicator';

interface Props extends Held<{ changeTheme(id: string): void }> {
  /** A theme id; an empty or unknown one means the standard theme. Without it the active theme stays. */
  theme?: string;
  /** False draws the classic components in their older look. */
  mobile35Pilot?: boolean;
  /** The content lies above the screens and only takes over their theme. */
  onlyKovRoot?: boolean;
  children?: ReactNode;
}

const InsideTheme = createContext(false);

/** Draws everything below it in the customer's theme. The outermost one serves the whole application. */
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

/** Carries the active theme and the host of the loader. */
export function KovThemeRoot({ children }: { loadedTheme?: object; children?: ReactNode }) {
  const { tokens } = useActiveTheme();
  return (
    <KovVIZRoot theme={tokens}>
      {children}
      <KovLoaderIndicator />
    </KovVIZRoot>
  );
}
