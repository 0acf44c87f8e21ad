/*
 * Describes the requests about a purchase's instalments: two load them through different services,
 * one cancels the plan and one pays instalments early. Both loads give a `ParcelList`, so the same
 * code can work with either answer. The two changes take the card password through `Signed`.
 */
import { type Effect, gateway, having, service } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../../credential/operations';
import { cardChange } from '../../store/operations';

/** Identifies the purchase. */
export interface QuotaQuery {
  codigoAprovacaoTransacao: string;
  /** "DD.MM.YYYY" */
  dataMovimentoContaCartao: string;
  numeroContaCartao: number;
}

export interface Parcel {
  numeroParcela: number;
  /** One of `QuotaEnum`. */
  codigoEstadoParcela: string;
  /** "DD.MM.YYYY" */
  dataTransferenciaPrevisto: string;
  valorParcela: number;
  numeroSequencialCompraParcelado: number;
}

/**
 * The part that both loads have in common. `listaTransacao` may be missing, so readers need a
 * default for it.
 */
export interface ParcelList {
  /** Earliest first. */
  listaTransacao?: Parcel[];
  quantidadeRetorno: number;
  /** 0 if no instalments can be paid early. */
  valorAntecipacao: number;
}

interface Quotas extends ParcelList {
  /** "N" if the instalments can't be cancelled, for example because they divide an invoice. */
  indicadorCancelarParcelamento: string;
}

const NO_PARCELS = 'Erro ao carregar parcelas';
export const quotaGetRequest = gateway('mbp').get<QuotaQuery, Quotas>('v1/compras/parcelas', { empty: NO_PARCELS });

/** Identifies the instalments for a cancellation. */
export type CancellationParameters = Partial<Pick<Parcel, 'numeroSequencialCompraParcelado'>>;

/**
 * Added to the body of each change, so a caller can't leave out the password without a type error.
 */
interface Signed {
  entradaValidacaoSenha6: EntradaValidacaoSenha6;
}

export const requestInstalmentCancellation = gateway('mbp').post<QuotaQuery & CancellationParameters & Signed, Effect>(
  'v1/compras/parcelas/cancelamento',
  { changes: true, ...having('indicadorEfetivacaoTransacao') },
);

/**
 * The approval code is called `codAprovacaoTransacao` here, so a `QuotaQuery` can't be passed on
 * as it is.
 */
export const requestParcelList = service('ServicoCentralCartoes').post<
  { numeroContaCartao: number; codAprovacaoTransacao: string; dataMovimentoContaCartao: string },
  ParcelList,
  { centralCartoesV2: { respostaListarParcelas: ParcelList } }
>('listarParcelas', {
  empty: NO_PARCELS,
  // Takes the list out of its two wrappers, so that callers get the same shape as from
  // `quotaGetRequest`.
  read: ({ centralCartoesV2 }) => centralCartoesV2.respostaListarParcelas,
});

/**
 * `quantidadeParcelas` has to match the number of instalments still open. The sandbox refuses the
 * request with 422 otherwise.
 */
export const requestParcelAnticipation = cardChange<
  { numeroContaCartao: number; numeroSequencialCompraParcelado: number; quantidadeParcelas: number } & Signed
>('anteciparParcelas');
