/*
 * Connects the names of the finance screens with the code that shows them, for customers with an
 * account in reais. Each entry is a function that imports its screen when called, so registering
 * the screens doesn't load them.
 */
import { screensFor } from '@/core/bundles';

/**
 * Two names lead to this screen, and sharing the loader keeps them on the same module.
 */
const home = () => import('./home/HomeTV');
const spending = () => import('./spending/Consumption');

export const financeScreens = screensFor(['account in reais'], {
  HomeTV: home,
  HomeMF: home,
  OnboardingHandler: () => import('./onboarding/OnboardingHandler'),
  LastBankSynchronization: () => import('./synchronization/LastBankSynchronization'),
  OldLastBankSynchronization: () => import('./synchronization/OldLastBankSynchronization'),
  EventsStatement: () => import('./statement/EventsStatement'),
  FinancialStatement: () => import('./movements/FinancialStatement'),
  BalancesDetails: () => import('./accounts/BalancesDetails'),
  BalancesCentral: () => import('./accounts/BalancesCentral'),
  AccountStatementTV: () => import('./accounts/AccountStatementTV'),
  Details: () => import('./detail/Details'),
  CategoryEvent: () => import('./detail/CategoryEvent'),
  InsertEvent: () => import('./insert/InsertEvent'),
  TransactionDivision: () => import('./divisions/TransactionDivision'),
  TransactionDivisionDetail: () => import('./divisions/TransactionDivisionDetail'),
  IncomeTax: () => import('./tax/IncomeTax'),
  SelectTax: () => import('./tax/SelectTax'),
  Agenda: () => import('./agenda/Agenda'),
  // The name differs from that of the module. Navigation goes by the name on the left, so a module
  // can move without affecting callers.
  FutureEvents: () => import('./future/ScheduledPaymentsScreen'),
  FutureEventsSummary: () => import('./future/FutureEventsSummary'),
  FutureEventsPeriod: () => import('./future/FutureEventsPeriod'),
  CompanyAccountStatement: () => import('./company/CompanyAccountStatement'),
  FutureEventsPJ: () => import('./company/FutureEventsPJ'),
  // The menu opens the plan by this name, so the two must change together.
  Planning: () => import('./planning/Planning'),
  // Reached from the plan, for a first budget or to redo one.
  PlanningSetup: () => import('./planning/PlanningSetup'),
  Consumption: spending,
  ConsumptionProfile: spending,
});
