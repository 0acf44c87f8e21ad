/*
 * Describes the requests for a card account's bracelets, from the list and the offer to the order,
 * together with their data. Bracelets arrive as card records with an image code added, which is
 * why the store's conversion for cards can be used on them.
 */
import { type Effect, gateway, having, listOrNothing, telling } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../credential';
import type { CardRecord } from '../store/operations';

type BraceletRecord = CardRecord & { codigoImagemCartao: number };

export interface Model {
  codigoImagemCartao: number;
  nomeModelo: string;
}

export interface BraceletOffer {
  /** In reais, charged to the card. */
  valorPulseira: number;
  textoEnderecoEntrega: string;
  /**
   * May be absent, which the order screen treats like an empty list.
   */
  listaModelo?: Model[];
}

const mbp = gateway('mbp');

export const getBraceletsRequest = mbp.get<{ numeroContaCartao: number }, BraceletRecord[]>(
  'v1/conta-cartao/pulseiras',
  listOrNothing,
);

/**
 * Uses another gateway than its neighbours, and carries the code in the path.
 */
export const getCardImage = gateway('vip').get<{ imageCode: number }, { imagemBase64: string }>(
  'v1/central-cartao/imagem/{imageCode}',
);

export const getBraceletOffer = mbp.get<{ numeroContaCartao: number }, BraceletOffer>(
  'v1/conta-cartao/pulseiras/oferta',
  telling('textoEnderecoEntrega', 'As pulseiras estão indisponíveis no momento.'),
);

/**
 * The one request here marked as changing something; it needs the signed password.
 */
export const requestBracelet = mbp.post<
  { numeroContaCartao: number; codigoImagemCartao: number; entradaValidacaoSenha6: EntradaValidacaoSenha6 },
  Effect
>('v1/conta-cartao/pulseiras/solicitar', { changes: true, ...having('indicadorEfetivacaoTransacao') });
