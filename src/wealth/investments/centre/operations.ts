import { gateway } from '@/core/request';
import type { Banner } from '@/journeys/banners/Banner';

export const fetchInvestmentBanners = gateway('idc').get<void, { banners?: Banner[] }>(
  'v5/componentes-mobile-pessoa-fisica/banners-investimento',
  { headers: { 'X-Force-Canal': 'QEL_PESSOA_FISICA_AGENCIA_CONTA' } },
);

export interface Faq {
  numeroQuestaoHabitual: number;
  textoQuestao: string;
  textoResposta?: string;
  /** The questions under this one. */
  listaQuestao?: Faq[];
}

/** Question "0" holds all the others. */
export const fetchFaqData = gateway('ndp-faq').get<{ numeroQuestaoHabitual: string; numeroQuestaoOrigem: 0 }, Faq>(
  'v1/faq/pesquisar-faq-id',
  { empty: 'Não foi possível carregar as dúvidas frequentes.' },
);
