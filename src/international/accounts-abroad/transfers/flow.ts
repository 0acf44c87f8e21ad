import { DateUtil } from '@/core/date';
import { defineFlow } from '@/journeys/flow/flow';
import type { Conta } from '../frame/store';
import type { Draft } from './draft';
import { choosing, kindOfTransfer, TO_BRAZIL, type TransferKind } from './kinds';
import type { ReadyTransfer, Template } from './operations';

/** `pronta` is what the bank has made of it, ready to be confirmed. */
export type TransferDraft = Draft & { pronta?: ReadyTransfer };

export const transferFlow = defineFlow<TransferDraft>({
  steps: [
    { name: 'TransferenciaEUAInicio' },
    { name: 'TransferenciaEUAOpcaoValor' },
    { name: 'TransferenciaEUABeneficiario' },
    { name: 'TransferenciaEUAConfirmacao' },
  ],
});

/** What a kind makes of the transfer. Inside the country the beneficiary gets what leaves the account. */
export const ofKind = (kind: TransferKind, { moeda }: Conta) => ({
  ...choosing(kind),
  moedaTransferencia: kind === TO_BRAZIL ? 'BRL' : moeda,
});

export const emptyTransfer = (conta: Conta): TransferDraft => ({
  ...ofKind(TO_BRAZIL, conta),
  dataValor: DateUtil.format(conta.dataAtualAgencia, 'YYYY-MM-DD'),
  valorTransferencia: 0,
  indicadorOrigemMoedaDebito: 'C',
});

/** What a transfer made before brings along: to whom, in which currency, and what for. */
export function ofTemplate({ beneficiario, moedaTransferencia, ...template }: Template): Partial<Draft> {
  const chosen = choosing(kindOfTransfer({ ...template, beneficiario }) ?? TO_BRAZIL);
  const purpose = template.referenciaTransferenciaBrasil ?? chosen.referenciaTransferenciaBrasil;
  return { ...chosen, referenciaTransferenciaBrasil: purpose, moedaTransferencia, beneficiario };
}
