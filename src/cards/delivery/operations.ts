/*
 * Declares the requests for delivery addresses and for the tracking of cards. Where an answer
 * wraps its list, read takes it out and puts an empty list in place of a missing one, so callers
 * don't need to check.
 */
import { gateway, service } from '@/core/request';
import type { DeliveryAddress } from '@/journeys/address/delivery';

const mbp = gateway('mbp');
const empty = 'Seus endereços estão indisponíveis no momento.';

export const requestClientAddresses = service('ServicoCentralCartoes').post<
  void,
  DeliveryAddress[],
  { centralCartoesV2: { enderecos?: DeliveryAddress[] } }
>('enderecosCliente', { empty, read: ({ centralCartoesV2: { enderecos = [] } }) => enderecos });

/**
 * Asks for one card account. The answer is already the list, so there is nothing to unwrap.
 */
export const getCardAddresses = mbp.get<{ numeroContaCartao: number }, DeliveryAddress[]>('v1/conta-cartao/enderecos', { empty });

interface TrackingEvent {
  /** "DD/MM/YYYY" */
  dataEvento: string;
  textoEvento: string;
  /** Who received the card, or what to do if nobody did. */
  textoAvisoRecebimento?: string;
}

export interface Tracking {
  /**
   * Identifies the order: it is the key of the block on the tracking page, and seenInDeliveries
   * tells new orders from earlier ones by it.
   */
  numeroPedido: number;
  nomeModalidade: string;
  quatroUltimosDigitosCartao: string;
  nomePersonalizadoPortador: string;
  textoEnderecoEntrega: string;
  /** "DD/MM/YYYY". Undefined once the card has been delivered. */
  dataPrevisaoEntrega?: string;
  /** By month, oldest event first. */
  historicoEmbossamento?: { eventosMes?: TrackingEvent[] }[];
}

export const requestCardTracking = mbp.get<void, Tracking[], { listaRastreio?: Tracking[] }>('v1/rastreio/cartoes', {
  empty: 'Erro ao carregar itens de rastreio.',
  read: ({ listaRastreio = [] }) => listaRastreio,
});
