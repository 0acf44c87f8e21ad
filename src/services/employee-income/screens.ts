/*
 * Registers the payslip and the tax statement as two modules for employees, each of which imports
 * its screen when it is needed. The payslip module also passes its own employee lookup to
 * `forEmployees`.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';
import { forEmployees } from '../employee-access/forEmployees';
import { findEmployeeForPayslip } from '../employee-access/operations';

const PAYSLIP = 'Payslip';
const TAX_STATEMENT = 'IncomeStatement';

/** Both start with a screen called "InitialScreen", so each needs its own module. */
export const incomeModules = {
  [PAYSLIP]: forEmployees(
    screensFor(['person', 'account in reais', 'adult'], { InitialScreen: () => import('./payslip/PayslipScreen') }),
    findEmployeeForPayslip,
  ),
  [TAX_STATEMENT]: forEmployees(
    screensFor(['person', 'account in reais', 'adult'], { InitialScreen: () => import('./tax-statement/IncomeStatementScreen') }),
  ),
};

/**
 * The keys are the screen names used by the sandbox menu, so rename them in both places.
 */
export const incomeEntries = {
  EmployeePayslip: moduleEntry(PAYSLIP, incomeModules[PAYSLIP].InitialScreen),
  EmployeeIncomeStatement: moduleEntry(TAX_STATEMENT, incomeModules[TAX_STATEMENT].InitialScreen),
};
