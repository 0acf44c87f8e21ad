import { BUNDLES } from '@/core/bundles/names';
import { ANY, answer, drawBanner, type FeatureSandbox, type MenuEntry } from '@/sandbox';
import { fetchFaqData, fetchInvestmentBanners } from './operations';

const banner = {
  id: 'fundos',
  link: JSON.stringify({ type: 1, target: 'InvestmentFunds', params: { screenRequest: 'INVEST' } }),
  imagem: drawBanner({
    title: 'Comece com R$ 1,00',
    text: 'Há um fundo para cada perfil.',
    ground: '#E2F0F0',
    accent: '#0E6B78',
  }),
  textoAlternativo: 'Comece com R$ 1,00. Há um fundo para cada perfil.',
};

// biome-ignore format: a table
const questions = [
  ['O que é o CDI?', 'É a taxa dos empréstimos entre bancos. Serve de referência para comparar investimentos de renda fixa.'],
  ['Quando recebo um resgate?', 'Cada produto tem seu prazo. D+0 é no mesmo dia; D+4, quatro dias depois do pedido.'],
  ['Posso cancelar uma aplicação?', 'Sim, no mesmo dia. Um resgate pode ser cancelado enquanto o valor não chegou à conta.'],
  ['Para que serve o perfil de investidor?', 'Ele diz quanto risco combina com você. Avisamos quando um produto está fora dele.'],
];

export const answers = [
  answer(fetchInvestmentBanners, () => ({ banners: [banner] }), {
    headers: { 'X-Force-Canal': 'QEL_PESSOA_FISICA_AGENCIA_CONTA' },
  }),
  answer(
    fetchFaqData,
    () => ({
      numeroQuestaoHabitual: 0,
      textoQuestao: 'Investimentos',
      listaQuestao: questions.map(([textoQuestao, textoResposta], place) => ({
        numeroQuestaoHabitual: place + 1,
        textoQuestao,
        textoResposta,
      })),
    }),
    { fields: { numeroQuestaoHabitual: ANY, numeroQuestaoOrigem: ANY } },
  ),
];

const link = { rn: true, targetBundle: BUNDLES.INVESTIMENTO, loginRequired: true, checkAuthorization: true };

export const operations: FeatureSandbox['operations'] = [
  { ...link, opr: 'investir', target: 'InvestmentsTabsScreen', params: '{"smartLink": true}' },
  { ...link, opr: 'fundosSugeridos', target: 'InvestmentFunds', params: '{"smartLink": true}' },
  { ...link, opr: 'aplicarFundo', target: 'FundApplicationScreen', params: '{"origemLink": true}' },
];

export const menu: MenuEntry[] = [
  {
    group: 'Investimentos',
    place: 5,
    text: 'Central de Investimentos',
    description: 'Sua carteira e onde investir',
    screen: 'InvestmentsTabsScreen',
  },
  { group: 'Investimentos', place: 5, text: 'Meus investimentos', screen: 'KovCashIndexScene', kinds: ['YOUTH'] },
];
