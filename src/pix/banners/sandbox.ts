/*
 * Answers the banner query in the sandbox. A customer whose mode is 'PF' gets one drawn banner
 * that links to the recent payments, and others get an empty list.
 */
import { ANY, answer, drawBanner } from '@/sandbox';
import { findPixBanners } from './operations';

const picture = drawBanner({
  title: 'Vai pagar de novo?',
  text: 'Seus últimos Pix estão à mão.',
  ground: '#E2F0F0',
  accent: '#0E6B78',
});

const recents = {
  id: 'recentes',
  link: '{"type": 1, "target": "PixRecentPayments"}',
  imagem: picture,
  textoAlternativo: 'Vai pagar de novo? Seus últimos Pix estão à mão.',
};

export const answers = [
  answer(findPixBanners, ({ customer }) => ({ banners: customer.mode === 'PF' ? [recents] : [] }), { fields: { local: ANY } }),
];
