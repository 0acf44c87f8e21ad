import { ANY, answer } from '@/sandbox';
import { findPixBanners } from './operations';

const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 328 120" font-family="sans-serif">
  <rect width="328" height="120" fill="#E2F0F0"/><circle cx="310" cy="64" r="48" fill="#0E6B78"/>
  <text x="20" y="54" font-size="18" font-weight="700" fill="#10282F">Vai pagar de novo?</text>
  <text x="20" y="80" font-size="14" fill="#10282F">Seus últimos Pix estão à mão.</text></svg>`;

const recents = {
  id: 'recentes',
  link: '{"type": 1, "target": "PixRecentPayments"}',
  imagem: `data:image/svg+xml,${encodeURIComponent(picture)}`,
  textoAlternativo: 'Vai pagar de novo? Seus últimos Pix estão à mão.',
};

export const answers = [
  answer(findPixBanners, ({ customer }) => ({ banners: customer.mode === 'PF' ? [recents] : [] }), { fields: { local: ANY } }),
];
