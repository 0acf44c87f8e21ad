import type { ComponentType } from 'react';
import type { Scope } from '../frame/FinanceScreen';
import type { ScreenProps } from '../shared/leave';

/** What the manager's home shows, from top to bottom. Each asks for its figures with `useFigures`, and so follows every change. */
export const widgets: { id: string; View: ComponentType<Scope & ScreenProps> }[] = [];
