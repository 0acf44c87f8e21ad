import { KovError, type MissingSignature, pendencyIn, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { mayFindNothing, service } from '@/core/request';
import type { Receipt } from '@/journeys/receipt/receipt';
import type { OptionSection } from '@/ui-kit/choice/option-sections';
import type { Way } from './draft';

const central = service('ServicoCentralTransferencias');

/** In this service, every answer has the same root. */
interface Rooted<A> {
  centralTransferencias: A;
}

const post = <Q, A>(path: string) =>
  central.post<Q, A, Rooted<A>>(path, { read: ({ centralTransferencias }) => centralTransferencias });

/** A previous recipient. */
export interface PreviousTransfer {
  nomeFavorecido?: string;
  /** Three digits. */
  bancoDestino: string;
  nomeBanco?: string;
  agenciaDestino: string;
  contaDestino: string;
  tipoConta?: string;
  variacaoDestino?: string;
  cpfCnpj?: string;
  tipoTransferencia?: string;
  fotoCliente?: string;
}

export const requestLastTransfers = central.post<void, PreviousTransfer[], Rooted<{ transferencias?: PreviousTransfer[] }>>(
  'transferenciasAnteriores',
  { read: ({ centralTransferencias: { transferencias = [] } }) => transferencias },
);
export const fetchAccountsByName = post<{ nome: string }, { contas?: PreviousTransfer[] }>('contasPorNome');

/** An entry of the customer's own menu. The account is part of its action. */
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
>('transferenciasFavoritas', {
  ...mayFindNothing,
  read: ({ menuTransacoesFavoritas }) => menuTransacoesFavoritas?.listaDeItensDoMenu ?? [],
});
export const deleteFavoriteTransfer = menu.post<{ acao: string }, void>('excluirTransacaoFavorita', { changes: true });

/** The bank's notice about savings accounts for emergency aid (variation 73), if the customer has one. */
export const getIsSavingWith73VariationMsg = post<void, { mensagem?: string }>('mensagemAuxilioEmergencial');

export const loadVariations = post<void, { variacoes?: Partial<OptionSection> }>('variacoes');

export const findPurposes = {
  DOC: post<void, { finalidades?: OptionSection[] }>('finalidadesDoc'),
  TED: post<void, { finalidades?: OptionSection[] }>('finalidadesTed'),
};

export interface AccountHere {
  agenciaDestino: string;
  contaDestino: string;
  /** For joint accounts: the holder. */
  titularidade_destino?: number | string;
}

export const findProfile = post<AccountHere, { nomeClienteDestino?: string; fotoClienteDestino?: string }>(
  'fotoNomeClienteDestino',
);
export const findPhoto = post<AccountHere, { fotoClienteDestino?: string }>('fotoClienteDestino');

export interface WireDestination {
  bancoDestino: string;
  agenciaDestino: string;
  contaDestino: string;
  tipoConta: string;
  variacaoDestino?: string;
  /** Only digits. */
  cpfCnpj?: string;
  /** 1 is a person, 2 a company. */
  tipoPessoa?: number;
  propriaContaDestino: boolean;
  tipoTransferencia?: Way;
  finalidade?: string;
}

type Named = { parametros?: { chave: string; valor: string }[] };

/** Finds the owner of an account at another bank. */
export const findBeneficiary = {
  DOC: post<WireDestination, Named>('confirmaTransferenciaDoc'),
  TED: post<WireDestination, Named>('confirmaTransferenciaTed'),
};

export interface WireTransfer extends WireDestination {
  /** "1.234,50" */
  valor: string;
  /** "DD/MM/YYYY" */
  data: string;
  tipoContaOrigem: string;
  variacaoOrigem?: string;
  periodicidade?: number;
  /** Number of repetitions. 0 if they have no end. */
  quantidade?: number;
  identificador?: string;
  nomeTransacao?: string;
}

type Token = { tokenTransacional: string };

/** Only checks a transfer. If the account has moved, it only returns the new one. */
export const validateTransfer = post<
  WireTransfer,
  Partial<Token> & { nomeFavorecido?: string; contaMigrada?: { agencia: string; conta: string } }
>('validarTransferencia');

type Made = { comprovante?: string; tokenPgr?: string; pendencia?: Partial<MissingSignature> };

export interface TransferReceipt extends Receipt {
  /** Set if another user of the company has to sign first. Until then, no money moves. */
  pendency?: string;
}

/** Only a receipt proves that the transfer was made. One that still has to be signed may have none. */
function read({ centralTransferencias: made }: Rooted<Made>): TransferReceipt {
  const { comprovante = '' } = made;
  const pendency = pendencyIn(made.pendencia)?.mensagemCliente;
  if (!comprovante && !pendency) throw new KovError(UNKNOWN_OUTCOME_MESSAGE);
  return { text: comprovante, token: made.tokenPgr, pendency };
}

export const makeTransfer = central.post<Token, TransferReceipt, Rooted<Made>>('efetivarTransferencia', { signed: true, read });
export const findTransfer = central.post<Token, TransferReceipt, Rooted<Made>>('consultarTransferencia', { read });
