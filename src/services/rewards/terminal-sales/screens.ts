/*
 * Registers the screens of the terminal order, with the requirements they share. The imports are
 * dynamic, so a screen's code is loaded on demand.
 */
import { screensFor } from '@/core/bundles';

/**
 * The keys must match the names used by the flow's steps, by finish in ConfirmTerminal and by the
 * menu entry.
 */
export const terminalScreens = screensFor(['account in reais', 'adult'], {
  TerminalSales: () => import('./TerminalSales'),
  ChooseDeal: () => import('./ChooseDeal'),
  ChooseContact: () => import('./ChooseContact'),
  ChooseAddress: () => import('./ChooseAddress'),
  SelectOptionForRent: () => import('./SelectOptionForRent'),
  SelectOptionForPurchase: () => import('./SelectOptionForPurchase'),
  ConfirmTerminal: () => import('./ConfirmTerminal'),
  TerminalOrdered: () => import('./TerminalOrdered'),
});
