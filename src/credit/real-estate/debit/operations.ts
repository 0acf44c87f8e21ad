import { gateway, having } from '@/core/request';
import type { DebitFlags } from '../../authorisation/debits';

const imb = gateway('imb');

export interface DebitAccount {
  codigoConta: string;
  /** "Agência 1234-5, conta 678-9" */
  textoConta: string;
}
export const listDebitAccounts = imb.post<void, { listaConta?: DebitAccount[] }>('v1/debito-conta/contas');

interface DebitRequest extends DebitFlags {
  numeroOperacao: string;
  /** Leave it out to go back to payment by slip. */
  codigoConta?: string;
}
export const requestDirectDebit = imb.post<DebitRequest, { numeroSolicitacao: number }>('v1/debito-conta/solicitar', {
  signed: true,
  ...having('numeroSolicitacao'),
});
