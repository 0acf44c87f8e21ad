/*
 * Supplies the sandbox with one banner, three link operations and two menu entries for the
 * investments area.
 */
import { BUNDLES } from '@/core/bundles/names';
import { answer, drawBanner, type FeatureSandbox, type MenuEntry } from '@/sandbox';
import { fetchInvestmentBanners } from './operations';

/**
 * The link is JSON in a string, not an object. The alternative text repeats the title and text,
 * which are otherwise only drawn in the image.
 */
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

export const answers = [
  answer(fetchInvestmentBanners, () => ({ banners: [banner] }), {
    headers: { 'X-Force-Canal': 'QEL_PESSOA_FISICA_AGENCIA_CONTA' },
  }),
];

/**
 * Shared by the operations below, which add their own name, target and parameters.
 */
const link = { rn: true, targetBundle: BUNDLES.INVESTIMENTO, loginRequired: true, checkAuthorization: true };

/**
 * Parameters are JSON strings too. The first sets smartLink, which makes InvestmentsTabsScreen
 * open on its investing tab and preload nothing.
 */
export const operations: FeatureSandbox['operations'] = [
  { ...link, opr: 'investir', target: 'InvestmentsTabsScreen', params: '{"smartLink": true}' },
  { ...link, opr: 'fundosSugeridos', target: 'InvestmentFunds', params: '{"smartLink": true}' },
  { ...link, opr: 'aplicarFundo', target: 'FundApplicationScreen', params: '{"origemLink": true}' },
];

/**
 * The second entry is limited to young customers, in line with the registration of
 * KovCashIndexScene.
 */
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
