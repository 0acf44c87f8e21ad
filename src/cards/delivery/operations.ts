import { gateway, listIn, service, withMembers } from '@/core/request';
import type { DeliveryAddress } from '@/journeys/address/delivery';

const mbp = gateway('mbp');
const empty = 'Seus endereços estão indisponíveis no momento.';

export const requestClientAddresses = service('ServicoCentralCartoes').post<
  void,
  DeliveryAddress[],
  { centralCartoesV2?: { enderecos?: DeliveryAddress[] } }
>('enderecosCliente', { empty, read: ({ centralCartoesV2 }) => centralCartoesV2?.enderecos ?? [] });

export const getCardAddresses = mbp.get<{ numeroContaCartao: number }, DeliveryAddress[], DeliveryAddress[]>(
  'v1/conta-cartao/enderecos',
  { empty, read: listIn },
);

interface TrackingEvent {
  /** "DD/MM/YYYY" */
  dataEvento: string;
  textoEvento: string;
  /** Who received the card, or what to do if nobody did. */
  textoAvisoRecebimento?: string;
}

export interface Tracking {
  numeroPedido: number;
  nomeModalidade?: string;
  quatroUltimosDigitosCartao?: string;
  nomePersonalizadoPortador?: string;
  textoEnderecoEntrega?: string;
  /** "DD/MM/YYYY". Undefined once the card has been delivered. */
  dataPrevisaoEntrega?: string;
  /** By month, oldest event first. */
  historicoEmbossamento?: { eventosMes?: TrackingEvent[] }[];
}

/** The bank may have other names for what has happened on the way. */
const eventIn: (event: TrackingEvent) => TrackingEvent = withMembers({
  dataEvento: /^data/i,
  textoEvento: /^(texto|nome|descricao)(?!AvisoRecebimento)/i,
});
const trackingIn = ({ historicoEmbossamento = [], ...card }: Tracking): Tracking => ({
  ...card,
  historicoEmbossamento: historicoEmbossamento.map(({ eventosMes = [] }) => ({ eventosMes: eventosMes.map(eventIn) })),
});

export const requestCardTracking = mbp.get<void, Tracking[], Tracking[] | { listaRastreio?: Tracking[] }>('v1/rastreio/cartoes', {
  empty: 'Erro ao carregar itens de rastreio.',
  read: (answer) => listIn(answer).map(trackingIn),
});
