/*
 * Sends the draft to the bank for checking and merges the bank's answer into what was sent. The
 * transfer is returned only after its debited amount has passed the check at the end.
 */
import { needed } from '@/core/request';
import type { Conta } from '../frame/store';
import type { TransferDraft } from './flow';
import { kindOf, TO_BRAZIL } from './kinds';
import { type ReadyTransfer, validaTransferencia } from './operations';
import { debited } from './timeline/items';

const IN_BRAZIL = { textoSiglaPais: 'BR', nomePaisBeneficiario: 'BR' };

/** Lets the bank check a transfer. */
export async function prepareTransfer(draft: TransferDraft, { siglaAgencia, numeroConta }: Conta): Promise<ReadyTransfer> {
  // The amounts of the simulation and an earlier `pronta` are taken out, so `data` holds only what
  // the customer entered.
  const { idLinhaSelecionada, pronta, nomeMoedaDebito, valorDebito, nomeMoedaCredito, valorCredito, ...data } = draft;
  // These defaults are spread before the draft's beneficiary, so a country given there wins.
  const country = kindOf(draft) === TO_BRAZIL ? IN_BRAZIL : {};
  const checked = { ...data, beneficiario: { ...country, ...data.beneficiario }, siglaAgencia, numeroConta };
  // The answer is spread last, so the bank's values replace those that were sent.
  const transfer = { ...checked, ...(await validaTransferencia(checked)) } as ReadyTransfer;
  // Nobody should confirm a transfer without knowing what leaves the account.
  needed(debited(transfer), 'O banco não informou quanto sai da conta.');
  return transfer;
}
