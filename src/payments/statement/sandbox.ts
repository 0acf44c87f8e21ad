import type { MenuEntry } from '@/sandbox';
import { PILOT_APP_CONSTANTS } from './pilots';

// The other two pilots belong to single customers: Marina has the newer statement, Bento the tab for the salary account.
export const pilots = [PILOT_APP_CONSTANTS.STATEMENT_SHARE];

const group = 'Conta e extrato';
export const menu: MenuEntry[] = [
  { group, place: 10, text: 'Extrato', screen: 'AccountStatementEntry', description: 'Entradas e saídas da conta' },
  { group, place: 12, text: 'Últimos 30 dias', screen: 'AccountStatementList', description: 'O que passou pela conta até hoje' },
  { group, place: 14, text: 'Extrato resumido', screen: 'MonthlyAccountStatement', description: 'Este mês e os seis anteriores' },
];
