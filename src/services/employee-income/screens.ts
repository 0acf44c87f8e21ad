import { moduleEntry } from '@/journeys/flow/useModuleEntry';
import { employeeScreens } from '../employee-access/screens';

const PAYSLIP = 'Payslip';
const TAX_STATEMENT = 'IncomeStatement';

/** Both begin on an "InitialScreen", so each is a module. */
export const incomeModules = {
  [PAYSLIP]: employeeScreens({ InitialScreen: () => import('./payslip/PayslipScreen') }),
  [TAX_STATEMENT]: employeeScreens({ InitialScreen: () => import('./tax-statement/IncomeStatementScreen') }),
};

export const incomeEntries = {
  EmployeePayslip: moduleEntry(PAYSLIP),
  EmployeeIncomeStatement: moduleEntry(TAX_STATEMENT),
};
