/*
 * Answers the banner request in the sandbox: a customer in mode PF gets one banner with a drawn
 * picture, any other mode an empty list, which makes the widget empty.
 */
import { answer, drawBanner } from '@/sandbox';
import { findBanners } from './operations';

const picture = drawBanner({
  title: 'Dinheiro parado?',
  text: 'Veja onde ele está e o que rende.',
  ground: '#FFF3DA',
  accent: '#FFB938',
});

export const answers = [
  answer(findBanners, ({ customer }) => ({
    banners:
      customer.mode === 'PF'
        ? [
            {
              id: '4711',
              link: '{"type": 1, "target": "Balance"}',
              imagem: picture,
              textoAlternativo: 'Dinheiro parado? Veja onde ele está e o que rende.',
            },
          ]
        : [],
  })),
];
