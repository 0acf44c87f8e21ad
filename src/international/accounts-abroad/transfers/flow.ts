import { DateUtil } from '@/core/date';
import { defineFlow } from '@/journeys/flow/flow';
import type { Conta } from '../frame/store';
import type { Draft } from './draft';
import { choosing, kindOfBeneficiary, kindOfTransfer, TO_BRAZIL, type TransferKind } from './kinds';
import type { Exchanged, Template, Transfer } from './operations';

/** The amounts are those of the simulation. `pronta` is the transfer as prepared by the bank, ready to be confirmed. */
export type TransferDraft = Draft & Partial<Exchanged> & { pronta?: Transfer };

export const transferFlow = defineFlow<TransferDraft>({
  steps: [
    { name: 'TransferenciaEUAInicio' },
    { name: 'TransferenciaEUAOpcaoValor' },
    { name: 'TransferenciaEUABeneficiario' },
    { name: 'TransferenciaEUAConfirmacao' },
  ],
});

/** Accounts at the bank in Brazil can only receive reais. */
const currencyFor = (kind: TransferKind, wanted: string) => (kind === TO_BRAZIL ? 'BRL' : wanted);

/** The fields that follow from the type of transfer. */
export const ofKind = (kind: TransferKind, { moeda }: Conta) => ({
  ...choosing(kind),
  moedaTransferencia: currencyFor(kind, moeda),
});

export const emptyTransfer = (conta: Conta): TransferDraft => ({
  ...ofKind(TO_BRAZIL, conta),
  dataValor: DateUtil.format(conta.dataAtualAgencia, 'YYYY-MM-DD'),
  valorTransferencia: 0,
  indicadorOrigemMoedaDebito: 'C',
});

type Known = Partial<Template> & Pick<Template, 'beneficiario'>;

/** The data taken over from an earlier transfer or a saved beneficiary: beneficiary, currency and purpose. */
export function ofTemplate({ beneficiario, moedaTransferencia, ...template }: Known, { moeda }: Conta): Partial<Draft> {
  const kind = kindOfTransfer({ ...template, beneficiario }) ?? kindOfBeneficiary(beneficiario);
  const chosen = choosing(kind);
  const purpose = template.referenciaTransferenciaBrasil ?? chosen.referenciaTransferenciaBrasil;
  return {
    ...chosen,
    referenciaTransferenciaBrasil: purpose,
    moedaTransferencia: currencyFor(kind, moedaTransferencia ?? moeda),
    beneficiario,
  };
}
