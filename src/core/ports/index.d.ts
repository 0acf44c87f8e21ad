/*
 * Declares how separate parts of the app meet without importing each other: one side registers
 * components, openers or listeners, and the other reaches them through this module.
 */
import type * as React from 'react';
import type { Navigation, NavigationRecord } from '@/core/navigation';

/**
 * A later call replaces the whole kit, so it has to be complete each time.
 */
export function registerKit(kit: {
  KovAlert: { alert(text: string | Error, type?: string, title?: string, onClose?: () => void): void;
    question(text: string, title: string, onConfirm: () => void, onCancel?: () => void, icon?: string,
      buttonTexts?: [cancel: string, confirm: string], bigIcon?: boolean): void;
    description(text: string, title?: string): void; error(error: unknown): void };
  KovLoaderIndicator: { show(): void; showLoaderOverlay(): void; showLoaderFetchingData(): void; hide(): void };
  KovTheme: React.ComponentType<any>; OverlayHost: React.ComponentType;  // drawn around and above every bundle's stack
}): void;
/**
 * The opener may answer at once or through a promise.
 */
export function registerTargetOpener(kind: 4 | 6 | 7 | 8,
  open: (record: NavigationRecord, navigation: Navigation) => boolean | Promise<boolean>): void;
/**
 * Keep the returned function, as calling it removes the listener.
 */
export function addActivityListener(listener: (activity: { kind: "screen" | "bundle" | "press" | "operation" | "login" | "logout";
  name?: string }) => void): () => void;

export {};
