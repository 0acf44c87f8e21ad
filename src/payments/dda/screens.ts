/*
 * Registers the screens of this module under one key, each behind a function that calls import(),
 * so a screen's code is requested only when its loader runs. `screensFor` receives a list of two
 * conditions together with the loaders. The entry screen is the exception: it is imported directly
 * and borrows `load` and `needs` from the InitialScreen entry.
 */
import { screensFor } from '@/core/bundles';
import BillSchedule from './BillSchedule';
import { DDA_MODULE } from './shared/constants';

export const ddaModules = {
  [DDA_MODULE]: screensFor(['account in reais', 'released phone'], {
    InitialScreen: () => import('./bills/InitialScreen'),
    DetailActionScreen: () => import('./bills/DetailActionScreen'),
    ScheduledBills: () => import('./bills/ScheduledBills'),
    BillSearchScreen: () => import('./search/BillSearchScreen'),
    // The key is the route name that BillSearchScreen passes to `navigate`, so both have to be
    // renamed together. DetailActionScreen is tied to the results list in the same way.
    BillSearchResults: () => import('./search/BillSearchResults'),
    ObligationListScreen: () => import('./obligations/ObligationListScreen'),
    BankSlipData: () => import('./obligations/BankSlipData'),
    PayBillsScreen: () => import('./payment/PayBillsScreen'),
    PayBillsResult: () => import('./payment/PayBillsResult'),
    SchedulingList: () => import('./rules/SchedulingList'),
    SchedulingForm: () => import('./rules/SchedulingForm'),
    UntilWhenKeep: () => import('./rules/UntilWhenKeep'),
    SchedulingEdit: () => import('./rules/SchedulingEdit'),
    AccessionScreen: () => import('./membership/AccessionScreen'),
    AccessionConfirmation: () => import('./membership/AccessionConfirmation'),
    CancellationScreen: () => import('./membership/CancellationScreen'),
    MembershipResult: () => import('./membership/MembershipResult'),
    DdaTutorial: () => import('./tutorial/DdaTutorial'),
  }),
};

/** The entry point is small and part of the bundle. Loading it in advance loads the screen that it usually opens. */
const { load, needs } = ddaModules[DDA_MODULE].InitialScreen;
export const ddaEntry = { BillSchedule: { screen: BillSchedule, load, needs } };
