/*
 * Holds two fixed lists of entries, which need no request. The cashback options differ in id and
 * text but share one target.
 */
import type { Entry } from '@/journeys/entries';
import { journeys } from '../../shared/journeys';
import { benefitsPlace } from '../coupons/cards';

/** The ways to get cashback. Both open a journey run by the server. */
export const listOptionsCashback: Entry[] = [
  {
    id: '0',
    label: 'Cashback em compras',
    description: 'Realize compras e ganhe cashback',
    iconName: 'pagar-receber',
    target: journeys.benefits('widget'),
  },
  {
    id: '1',
    label: 'Cashback com pontos',
    description: 'Troque seus pontos',
    iconName: 'pagar-receber',
    target: journeys.benefits('widget'),
  },
];

/**
 * The first two lead to screens through benefitsPlace, while the statement opens the menu of the
 * cashback journey.
 */
export const listMeusBeneficios: Entry[] = [
  { id: 'town', label: 'Na sua cidade', iconName: 'ui-location', target: benefitsPlace('CouponsLocationScreen') },
  { id: 'conversion', label: 'Conversão', iconName: 'synchronize', target: benefitsPlace('AutomaticConversionScreen') },
  { id: 'cashback', label: 'Extrato', iconName: 'fin-bank-account', target: journeys.cashback('menu') },
];
