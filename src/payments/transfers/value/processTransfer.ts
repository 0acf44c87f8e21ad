/*
 * Turns a draft into the bank's request, has it validated and returns a draft carrying the token.
 * Validation and the photo lookup run side by side. If the bank reports a moved account, the
 * customer is asked, and the whole process starts over with the new numbers.
 */
import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { Money } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { ENDLESS } from '@/journeys/series/series';
import { BALANCE_TYPES } from '@/journeys/source';
import { wireDestination } from '../destination/beneficiary';
import type { TransferDraft } from '../draft';
import { findPhoto, validateTransfer, type WireTransfer } from '../operations';

/**
 * An endless repetition is sent as quantidade 0, a count of 12 as 12, and a single transfer leaves
 * quantidade undefined, so 0 and undefined must stay distinct.
 */
function wireTransfer(draft: TransferDraft): WireTransfer {
  const { formParameters, beneficiary, amount, date, source, repetition, identifier, transactionName } = draft;
  return {
    ...wireDestination({ ...formParameters, cnpjCpf: formParameters.cnpjCpf ?? beneficiary.cnpjCpf }),
    valor: Money.format(amount),
    data: date,
    tipoContaOrigem: source?.kind ?? BALANCE_TYPES.SALDO_DISPONIVEL,
    variacaoOrigem: source?.variation,
    periodicidade: repetition?.frequency,
    quantidade: repetition?.count === ENDLESS ? 0 : repetition?.count,
    identificador: identifier,
    nomeTransacao: transactionName,
  };
}

/** Optional, so it never rejects. */
async function photoOf({ formParameters, beneficiary }: TransferDraft) {
  const { entreContasKov, agencia, conta, titularidade: titularidade_destino } = formParameters;
  // Asks only for accounts within the bank whose two numbers are known, and not when a photo is
  // already there.
  if (beneficiary.fotoClienteDestino || !entreContasKov || !agencia || !conta) return beneficiary.fotoClienteDestino;
  const found = await optional(findPhoto({ agenciaDestino: agencia, contaDestino: conta, titularidade_destino }));
  return found?.fotoClienteDestino;
}

const agreesToNewAccount = ({ agencia, conta }: { agencia: string; conta: string }) =>
  ask({
    title: 'Continuar transferência para nova conta?',
    text: `A conta favorecida mudou para:\n\n Agência: ${agencia}   Conta: ${conta}\n\n.`,
    yes: 'Continuar',
    no: 'Cancelar',
  });

/**
 * Lets the bank check the transfer, and returns it ready for signing. Undefined if the account has moved, in which case the
 * customer stays on the screen.
 */
export async function processTransfer(draft: TransferDraft): Promise<TransferDraft | undefined> {
  // Promise.all fails as soon as one part rejects, so a photoOf that could reject would block the
  // transfer.
  const [answer, fotoClienteDestino] = await Promise.all([validateTransfer(wireTransfer(draft)), photoOf(draft)]);
  const { tokenTransacional, contaMigrada, nomeFavorecido = draft.beneficiary.nomeFavorecido } = answer;
  if (contaMigrada) {
    const { agencia, conta } = contaMigrada;
    if (!(await agreesToNewAccount(contaMigrada))) return undefined;
    // The emptied beneficiary keeps the old account's name and photo from being shown for the new
    // one.
    return processTransfer({ ...draft, formParameters: { ...draft.formParameters, agencia, conta }, beneficiary: {} });
  }
  // Tested after the move, since an answer reporting a moved account is handled without needing a
  // token.
  if (!tokenTransacional) throw new KovError('Não foi possível preparar a transferência. Tente de novo.');
  // Show the bank's name for the recipient. That of a favourite was chosen by the customer.
  const { checked: _former, ...ready } = { ...draft, beneficiary: { ...draft.beneficiary, nomeFavorecido, fotoClienteDestino } };
  // `checked` is a copy of the draft as validated, next to its token. The former copy is dropped
  // first, or each pass would nest another inside.
  return { ...ready, checked: { ...ready, tokenTransacional } };
}
