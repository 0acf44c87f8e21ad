import type { Labels } from '../labels/own';

export const homeLabels = {
  transferencias: ['Transferências', 'Transfers'],
  smsGerenciarNumeros: ['Celulares para SMS', 'Phones for text messages'],
  sair: ['Sair', 'Log out'],
} satisfies Labels;
