import type { ComponentType, ReactNode } from 'react';

/** The components through which the core talks to the customer. The kit registers them. */
export interface Kit {
  KovAlert: {
    alert(text: string | Error, type?: string, title?: string, onClose?: () => void): void;
    question(
      text: string,
      title: string,
      onConfirm: () => void,
      onCancel?: () => void,
      icon?: string,
      buttonTexts?: [cancel: string, confirm: string],
      bigIcon?: boolean,
    ): void;
    description(text: string, title?: string): void;
    error(error: unknown): void;
  };
  KovLoaderIndicator: {
    show(): void;
    showLoaderOverlay(): void;
    showLoaderFetchingData(): void;
    hide(): void;
    readonly isLoading?: boolean;
  };
  /** Wraps every bundle's stack. */
  KovTheme: ComponentType<any>;
  /** Drawn above all bundles. Calls `onCover` when an overlay needs an answer before the customer can go on. */
  OverlayHost: ComponentType<{ onCover?(covered: boolean): void }>;
  /** Shown instead of a screen that didn't open. `advice` says what helps if trying again doesn't. The first screen has no `onBack`. */
  ScreenFailure: ComponentType<{ advice?: string; onTryAgain(): void; onBack?(): void }>;
}

const lost = (call: string) => () => console.warn(`${call} was lost: no kit is registered yet`);

// Used until the kit registers itself, so that a problem during the start only gets logged and doesn't crash.
let registered: Kit = {
  KovAlert: {
    alert: lost('KovAlert.alert'),
    question: lost('KovAlert.question'),
    description: lost('KovAlert.description'),
    error: lost('KovAlert.error'),
  },
  KovLoaderIndicator: {
    show: lost('KovLoaderIndicator.show'),
    showLoaderOverlay: lost('KovLoaderIndicator.showLoaderOverlay'),
    showLoaderFetchingData: lost('KovLoaderIndicator.showLoaderFetchingData'),
    hide: lost('KovLoaderIndicator.hide'),
  },
  KovTheme: ({ children }: { children?: ReactNode }) => children,
  OverlayHost: () => null,
  ScreenFailure: () => null,
};

export function registerKit(kit: Kit) {
  registered = kit;
}

export const kit = () => registered;
