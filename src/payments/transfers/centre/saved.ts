/*
 * Turns the bank's recent transfers and favourites into records that can be listed, searched and
 * repeated. A favourite's action is first parsed into the fields of a transfer, so both kinds go
 * through destinationOfSaved. With a bank code the result is a full destination, and without one
 * it has no bank. Both record lists apply these conversions while loading and identify their
 * records by id.
 */
import { formatDocument, OWN_BANK } from '@/core/text';
import { type Bank, kindByVariation, mainBanks } from '@/journeys/bank-account';
import { defineRecords } from '@/journeys/lists/records';
import { type Destination, type SavedDestination, TIPO_TRANSFERENCIA, type TransferFlowParameters } from '../draft';
import { type FavoriteTransfer, type PreviousTransfer, requestFavoriteTransfers, requestLastTransfers } from '../operations';

/** A transfer that can be repeated: a recent one, a favourite, or one found by name. */
export interface SavedTransfer extends Pick<TransferFlowParameters, 'profileUserDataParms'> {
  /**
   * For a recent transfer, the parts of the account joined by slashes. For a favourite, its whole
   * action.
   */
  id: string;
  formParameters: SavedDestination;
  /** Shown in lists and used for searching. */
  name?: string;
}

/**
 * Codes are compared with three digits, so "33" is found as "033". An unknown bank isn't an error:
 * it gets the given name, or one such as "Banco 212", and an empty codigoISPB.
 */
function bankOf(code: string, name?: string): Bank {
  const valor = code.padStart(3, '0');
  const known = mainBanks[0].opcoes.find((bank) => bank.valor === valor) as Bank | undefined;
  return known ?? { valor, texto: name ?? `Banco ${valor}`, codigoISPB: '' };
}

/**
 * Missing numbers become empty strings. A kind that was sent wins over one derived from the
 * variation, where "51" gives "2" and "00" gives "1".
 */
const accountOf = (transfer: Partial<PreviousTransfer>) => ({
  agencia: transfer.agenciaDestino ?? '',
  conta: transfer.contaDestino ?? '',
  tipoConta: transfer.tipoConta ?? kindByVariation(transfer.variacaoDestino),
});
/** Otherwise the 0 that servers may send for current accounts would be shown as a variation. */
const savingsOf = ({ variacaoDestino }: Partial<PreviousTransfer>) => ({
  variacaoDestino: Number(variacaoDestino) > 0 ? variacaoDestino : undefined,
});
const holderOf = ({ cpfCnpj }: Partial<PreviousTransfer>) => ({ cnpjCpf: cpfCnpj && formatDocument(cpfCnpj) });

/**
 * At this bank the variation is kept, while the holder's document and the way are dropped. At
 * another bank it is the other way round, so a variation in the saved transfer is lost there.
 */
export function destinationAt(bancoDestino: string, transfer: Partial<PreviousTransfer>): Destination {
  const account = { ...accountOf(transfer), banco: bankOf(bancoDestino, transfer.nomeBanco) };
  if (OWN_BANK.is(bancoDestino)) return { ...account, ...savingsOf(transfer), entreContasKov: true };
  const { doc, ted } = TIPO_TRANSFERENCIA;
  // "doc" and "DOC" both give DOC. Everything else, including a missing value, becomes a TED.
  const tipoTransferencia = transfer.tipoTransferencia?.toUpperCase() === doc ? doc : ted;
  return { ...account, ...holderOf(transfer), entreContasKov: false, tipoTransferencia };
}

/**
 * Without a bank code it is still open which fields will be needed, so both the document and the
 * variation are kept. `entreContasKov` is false here only because the bank isn't known.
 */
function destinationOfSaved(transfer: Partial<PreviousTransfer>): SavedDestination {
  if (transfer.bancoDestino) return destinationAt(transfer.bancoDestino, transfer);
  return { ...accountOf(transfer), ...holderOf(transfer), ...savingsOf(transfer), entreContasKov: false };
}

/**
 * Two transfers to the same account get the same id, because the name isn't part of it. Missing
 * parts leave their slashes, as in "341/0642/18820-7//", so the positions stay distinct.
 */
export function lastTransferSelected(transfer: PreviousTransfer): SavedTransfer {
  const { nomeFavorecido, fotoCliente = null, bancoDestino, agenciaDestino, contaDestino, tipoConta, variacaoDestino } = transfer;
  return {
    id: [bancoDestino, agenciaDestino, contaDestino, tipoConta, variacaoDestino].join('/'),
    name: nomeFavorecido,
    formParameters: destinationOfSaved(transfer),
    profileUserDataParms: { nomeFavorecido, fotoClienteDestino: fotoCliente },
  };
}

/** Maps the names in a favourite's action to those of a transfer. */
const ROTULOS = new Map<string, keyof PreviousTransfer>([
  ['banco', 'bancoDestino'],
  ['nomeBanco', 'nomeBanco'],
  ['dependenciaDestino', 'agenciaDestino'],
  ['numeroContratoDestino', 'contaDestino'],
  ['tipoConta', 'tipoConta'],
  ['variacao', 'variacaoDestino'],
  ['cpfCnpj', 'cpfCnpj'],
  ['tipoTransferencia', 'tipoTransferencia'],
]);

/** For "aparelho:menu?acao=tela/Transferencia/entrada?banco=341&…": the account is in the query of the inner action. */
export function createTranferParms(action: string): Partial<PreviousTransfer> {
  // Index 2 of the example is "banco=341&…", which gives the pair "banco" and "341". With fewer
  // than two question marks, an empty string is split instead and yields one pair without a value.
  const pairs = (action.split('?')[2] ?? '').split('&').map((pair) => pair.split('='));
  // A Map only knows its own keys, so "constructor" or "__proto__" in an action can't match.
  // Returning an empty array makes flatMap drop the pair, and if a name occurs twice, the last
  // value wins.
  return Object.fromEntries(pairs.flatMap(([name, value]) => (ROTULOS.has(name) && value ? [[ROTULOS.get(name), value]] : [])));
}

/**
 * The branch in the action comes later in the spread and so replaces `agencia`, which only fills a
 * gap. The list prefers the recipient's name, but the profile is given the favourite's own text.
 */
export const favoriteTransferSelected = ({
  acao,
  texto,
  nomeFavorecido,
  agencia,
  imagemBase64,
}: FavoriteTransfer): SavedTransfer => ({
  id: acao,
  name: nomeFavorecido || texto,
  formParameters: destinationOfSaved({ agenciaDestino: agencia, ...createTranferParms(acao) }),
  profileUserDataParms: { nomeFavorecido: texto, fotoClienteDestino: imagemBase64 ?? null },
});

const idOf = ({ id }: SavedTransfer) => id;

export const lastTransfers = defineRecords({
  idOf,
  loadPage: async () => ({ records: (await requestLastTransfers()).map(lastTransferSelected) }),
});

export const favoriteTransfers = defineRecords({
  idOf,
  loadPage: async () => ({ records: (await requestFavoriteTransfers()).map(favoriteTransferSelected) }),
});
