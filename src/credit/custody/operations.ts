import { gateway, having } from '@/core/request';
import type { Figures } from '../shared/figures';

// The bank holds purchase orders until the buyers pay them, and can pay the seller in advance. Amounts are in reais, dates are
// "DD.MM.YYYY".

/** For the list of all buyers, starting with the first. */
export const GROUP = { PARTICIPANT_TYPE: 2, PARTICIPANT_CONTRACT: 0, INITIAL_ORDER: 0 };

export interface Buyer {
  numeroContratoParticipanteComprador: number;
  nomeParticipanteComprador: string;
  /** The total of all the buyer's orders. */
  valorOrdemCompra: number;
}
export interface PurchaseOrder {
  numeroOrdem: number;
  valorOrdem: number;
  dataVencimento: string;
}
type OfOrder = Pick<PurchaseOrder, 'numeroOrdem'>;

export interface Advance extends Figures {
  /** The amount paid out. */
  valorSolicitado: number;
  listaTextoProposta: string[];
}
export interface Contract {
  /** Missing while another user of the company still has to sign. */
  numeroContrato?: string;
  /** "S" if another user still has to sign, "N" if the money has been paid out. */
  indicadorAssinaturaPendente: string;
  /** Until when. */
  mensagemCliente?: string;
}

const csh = gateway('csh');

export const listBuyers = csh.post<
  { codigoTipoParticipante: number; numeroContratoParticipanteCompradorPesquisa: number; numeroUltimoRegistroPesquisa: number },
  Buyer[],
  { listaComprador?: Buyer[] }
>('v1/consulta/listaSumarizarQuantidadeValorOrdens', { read: ({ listaComprador = [] }) => listaComprador });
export const listInfoBuyers = () =>
  listBuyers({
    codigoTipoParticipante: GROUP.PARTICIPANT_TYPE,
    numeroContratoParticipanteCompradorPesquisa: GROUP.PARTICIPANT_CONTRACT,
    numeroUltimoRegistroPesquisa: GROUP.INITIAL_ORDER,
  });
export const infoCredit = csh.post<void, { valorTotalOrdens: number }>('v1/calcula/calculaVolumeOrdens');
export const loadInfoOrders = csh.post<
  Pick<Buyer, 'numeroContratoParticipanteComprador'>,
  PurchaseOrder[],
  { listaOrdem?: PurchaseOrder[] }
>('v1/consulta/listaOrdensDisponiveis', { read: ({ listaOrdem = [] }) => listaOrdem });
export const simulateAdvance = csh.post<OfOrder, Advance>('v1/antecipacao/simular', {
  empty: 'Erro ao simular a antecipação.',
});
export const contractAdvance = csh.post<OfOrder & { valorSolicitado: number }, Contract>('v1/antecipacao/contratar', {
  signed: true,
  ...having('indicadorAssinaturaPendente'),
});
export const findAdvance = csh.post<OfOrder, Contract>('v1/antecipacao/consultar');
