import { KovError, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { type Operation, service } from '@/core/request';
import type { Receipt } from '@/journeys/receipt/receipt';
import type { OptionSection } from '@/ui-kit/choice/option-sections';
import type { Way } from './draft';

const central = service('ServicoCentralTransferencias');

interface Rooted<A> {
  centralTransferencias?: Partial<A>;
}

/** Every answer of this service lies under one root, and may lack any member. */
const ask = <Q, A>(path: string): Operation<Q, Partial<A>, Rooted<A>> =>
  central.post(path, { read: ({ centralTransferencias = {} }: Rooted<A>) => centralTransferencias });

/** Whom the customer has sent money before. */
export interface PreviousTransfer {
  nomeFavorecido?: string;
  /** Three digits. Absent: this bank. */
  bancoDestino?: string;
  nomeBanco?: string;
  agenciaDestino: string;
  contaDestino: string;
  tipoConta?: string;
  variacaoDestino?: string;
  cpfCnpj?: string;
  tipoTransferencia?: string;
  fotoCliente?: string;
}

export const requestLastTransfers = ask<void, { transferencias: PreviousTransfer[] }>('transferenciasAnteriores');
export const fetchAccountsByName = ask<{ nome: string }, { contas: PreviousTransfer[] }>('contasPorNome');

/** An entry of the customer's own menu. Its action names the account. */
export interface FavoriteTransfer {
  acao: string;
  texto?: string;
  nomeFavorecido?: string;
  agencia?: string;
  imagemBase64?: string;
}

const menu = service('ServicoMenuTransacional');

export const requestFavoriteTransfers = menu.post<
  void,
  FavoriteTransfer[],
  { menuTransacoesFavoritas?: { listaDeItensDoMenu?: FavoriteTransfer[] } }
>('transferenciasFavoritas', { read: (answer) => answer?.menuTransacoesFavoritas?.listaDeItensDoMenu ?? [] });
export const deleteFavoriteTransfer = menu.post<{ acao: string }, void>('excluirTransacaoFavorita');

/** What the bank has to say of savings that hold emergency aid, the variation 73. */
export const getIsSavingWith73VariationMsg = ask<void, { mensagem: string }>('mensagemAuxilioEmergencial');

export const loadVariations = ask<void, { variacoes: OptionSection }>('variacoes');

export const findPurposes: Record<
  Way,
  Operation<void, { finalidades?: OptionSection[] }, Rooted<{ finalidades: OptionSection[] }>>
> = {
  DOC: ask('finalidadesDoc'),
  TED: ask('finalidadesTed'),
};

export interface AccountHere {
  agenciaDestino: string;
  contaDestino: string;
  /** Which of a joint account's holders. */
  titularidade_destino?: number | string;
}

export const findProfile = ask<AccountHere, { nomeClienteDestino: string; fotoClienteDestino: string }>('fotoNomeClienteDestino');
export const findPhoto = ask<AccountHere, { fotoClienteDestino: string }>('fotoClienteDestino');

export interface WireDestination {
  bancoDestino: string;
  agenciaDestino: string;
  contaDestino: string;
  tipoConta: string;
  variacaoDestino?: string;
  /** Digits only. */
  cpfCnpj?: string;
  tipoPessoa?: number;
  propriaContaDestino: boolean;
  tipoTransferencia?: Way;
  finalidade?: string;
}

type Named = { parametros: { nome: string; valor: string }[] };

/** Who holds an account at another bank. */
export const findBeneficiary = {
  DOC: ask<WireDestination, Named>('confirmaTransferenciaDoc'),
  TED: ask<WireDestination, Named>('confirmaTransferenciaTed'),
};

export interface WireTransfer extends WireDestination {
  /** "1.234,50" */
  valor: string;
  /** "DD/MM/YYYY" */
  data: string;
  tipoContaOrigem: string;
  variacaoOrigem?: string;
  periodicidade?: number;
  /** Of a series; 0 for one without an end. */
  quantidade?: number;
  identificador?: string;
  nomeTransacao?: string;
}

type Token = { tokenTransacional: string };

/** Checks a transfer and moves nothing. Of an account that has moved it tells only where to. */
export const validateTransfer = ask<
  WireTransfer,
  Token & { nomeFavorecido: string; contaMigrada: { agencia: string; conta: string } }
>('validarTransferencia');

type Made = { comprovante: string; tokenPgr?: string };

/** Only a receipt says that the transfer is made. */
function read({ centralTransferencias: { comprovante, tokenPgr } = {} }: Rooted<Made>): Receipt {
  if (!comprovante) throw new KovError(UNKNOWN_OUTCOME_MESSAGE, { outcomeUnknown: true });
  return { text: comprovante, token: tokenPgr };
}

export const makeTransfer = central.post<Token, Receipt, Rooted<Made>>('efetivarTransferencia', { signed: true, read });
export const findTransfer = central.post<Token, Receipt, Rooted<Made>>('consultarTransferencia', { read });
