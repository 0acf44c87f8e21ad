import { gateway, service } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../../credential/operations';
import { cardChange, type Effect } from '../../store/operations';

interface QuotaQuery {
  codigoAprovacaoTransacao: string;
  /** "DD.MM.YYYY" */
  dataMovimentoContaCartao: string;
  numeroContaCartao: number;
}

/** The bank needs these values for a cancellation. */
export interface CancellationParameters {
  numeroSequencialCompraParcelado?: number;
}

export interface Quotas {
  /** `situacao` is one of `QuotaEnum`; `valor` is in reais. */
  parcelas?: { numero: number; valor: number; situacao: string }[];
  /** "S" if some instalments can still be paid early. */
  indicadorAntecipacao?: string;
  /** "S" as long as the instalments can be cancelled. */
  indicadorCancelamento?: string;
  parametrosCancelamento?: CancellationParameters;
  /** The due date of the invoice that would be charged, "DD/MM/YYYY". */
  dataVencimentoFatura?: string;
}

export const quotaGetRequest = gateway('mbp').get<QuotaQuery, Quotas>('v1/compras/parcelas', {
  empty: 'Erro ao carregar parcelas',
});

interface Signed {
  entradaValidacaoSenha6: EntradaValidacaoSenha6;
}

export const requestInstalmentCancellation = gateway('mbp').post<QuotaQuery & CancellationParameters & Signed, Effect>(
  'v1/compras/parcelas/cancelamento',
  { changes: true },
);

export interface Parcel {
  numeroParcela: number;
  /** One of `QuotaEnum`. */
  codigoEstadoParcela: string | number;
  /** "DD.MM.YYYY" */
  dataTransferenciaPrevisto: string;
  valorParcela: number;
  numeroSequencialCompraParcelado: number;
}

export interface ParcelList {
  listaTransacao?: Parcel[];
  quantidadeRetorno: number;
  valorAntecipacao: number;
}

export const requestParcelList = service('ServicoCentralCartoes').post<
  { numeroContaCartao: number; codAprovacaoTransacao: string; dataMovimentoContaCartao: string },
  ParcelList,
  { centralCartoesV2: { respostaListarParcelas: ParcelList } }
>('listarParcelas', {
  empty: 'Erro ao carregar parcelas',
  read: ({ centralCartoesV2 }) => centralCartoesV2.respostaListarParcelas,
});

export const requestParcelAnticipation = cardChange<
  { numeroContaCartao: number; numeroSequencialCompraParcelado: number; quantidadeParcelas: number } & Signed
>('anteciparParcelas');
