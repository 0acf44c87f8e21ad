import { isNo } from '@/core/text';

/**
 * When a company gets the money of a contract that it has just signed. `pending` is "N" if nobody else has to sign. If the bank doesn't
 * say so, somebody may have to.
 */
export const companyMoneyText = (pending?: string) =>
  isNo(pending)
    ? 'O dinheiro já está na conta da empresa.'
    : 'O dinheiro entra na conta da empresa assim que tudo estiver assinado.';
