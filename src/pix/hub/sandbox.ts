/*
 * Supplies the Pix home's share of the sandbox: an answer, pilots, a parameter and menu entries.
 */
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles/names';
import { ANY, type Answer, answer, type MenuEntry } from '@/sandbox';
import { getAgentDrawerInfo } from './operations';

/**
 * The answer follows the customer's mode, not the `pjLogado` that was sent: `PJ` gets `S`, others
 * get `N`.
 */
export const answers: Answer[] = [
  answer(
    getAgentDrawerInfo,
    ({ customer }) => ({ indicadorAgenteSaque: customer.mode === 'PJ' ? ('S' as const) : ('N' as const) }),
    {
      fields: { pjLogado: ANY },
    },
  ),
];

export const pilots = ['PIX_CHAVE_COPIADA', 'PIX_MATOMO_COLAR_OPCOES'];

export const parameters = { PIX_URL_TARIFAS_PJ: 'kovara.com.br/tarifas' };

/**
 * The entries open the same screen. `begunIn` selects the base or insurance behaviour, and the
 * first entry leaves it out.
 */
export const menu: MenuEntry[] = [
  { group: 'Pix', place: 10, text: 'Área Pix', screen: 'PixInitial' },
  {
    group: 'Transferências',
    text: 'Pix e cobranças',
    description: 'Extrato, cobranças, chaves e limites',
    screen: 'PixInitial',
    params: { begunIn: BASE_BUNDLE },
  },
  {
    group: 'Seguros',
    place: 95,
    text: 'Pix nos seguros',
    description: 'Pague e transfira sem sair dos seguros',
    screen: 'PixInitial',
    params: { begunIn: BUNDLES.SEGUROS },
    kinds: ['PF', 'PJ'],
    movesMoney: true,
  },
];
