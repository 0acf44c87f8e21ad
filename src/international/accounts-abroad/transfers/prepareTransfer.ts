import { DateUtil } from '@/core/date';
import { completed, needed } from '@/core/request';
import type { Conta } from '../frame/store';
import type { AmountSide } from './draft';
import type { TransferDraft } from './flow';
import { kindOf, TO_BRAZIL } from './kinds';
import { type Transfer, validaTransferencia } from './operations';
import { debited } from './timeline/items';

const IN_BRAZIL = { textoSiglaPais: 'BR', nomePaisBeneficiario: 'BR' };

/** Lets the bank check a transfer. What its answer leaves out is taken from the simulation and from what the customer entered. */
export async function prepareTransfer(draft: TransferDraft, conta: Conta): Promise<Transfer> {
  const { idLinhaSelecionada, pronta, nomeMoedaDebito, valorDebito, nomeMoedaCredito, valorCredito, ...data } = draft;
  const { siglaAgencia, numeroConta, dataAtualAgencia, moeda } = conta;
  const { valorTransferencia, moedaTransferencia, indicadorOrigemMoedaDebito } = data;
  const country = kindOf(draft) === TO_BRAZIL ? IN_BRAZIL : {};
  const checked = { ...data, beneficiario: { ...country, ...data.beneficiario }, siglaAgencia, numeroConta };
  const answer: Partial<Transfer> | undefined = await validaTransferencia(checked);
  const beneficiario = completed(answer?.beneficiario, checked.beneficiario);
  /** If the currencies differ, the entered amount is only one of the two. */
  const enteredAs = (side: AmountSide) =>
    moeda === moedaTransferencia || side === indicadorOrigemMoedaDebito ? valorTransferencia : undefined;
  const transfer = completed(answer && { ...answer, beneficiario }, {
    // The confirmation has to name the account and the amount too.
    ...checked,
    descricaoTipoTransferencia: kindOf(draft).label,
    dataTransferencia: data.dataValor,
    transferenciaAgendadaFutura: data.dataValor > DateUtil.format(dataAtualAgencia, 'YYYY-MM-DD'),
    nomeMoedaDebito: nomeMoedaDebito ?? moeda,
    valorDebito: valorDebito ?? enteredAs('D'),
    nomeMoedaCredito: nomeMoedaCredito ?? moedaTransferencia,
    valorCredito: valorCredito ?? enteredAs('C'),
  });
  // Nobody should confirm a transfer without knowing what leaves the account.
  needed(debited(transfer), 'O banco não informou quanto sai da conta.');
  return transfer;
}
