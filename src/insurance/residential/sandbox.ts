/*
 * Supplies the simulated bank with its side of home insurance: answers to the operations, an offer
 * in the customer's notices and a menu entry. The notice carries only an `opr` code, which the
 * entry in `operations` turns into a screen and bundle, so the code must be the same in both
 * places. The menu names that screen directly.
 */
import { BUNDLES } from '@/core/bundles/names';
import { shift } from '@/core/date/shift';
import { CATEGORIES, type FeatureSandbox, type MenuEntry } from '@/sandbox';
import { propertyAnswers } from '../property/answers/sandbox';
import { HOME_CATALOGUE } from './catalogue/sandbox';
import { homeOperations } from './operations';

export const answers = propertyAnswers(homeOperations, HOME_CATALOGUE);

/** Opens the sale from an offer by the bank. */
export const operations: FeatureSandbox['operations'] = [
  { opr: 'seguroResidencial', rn: true, target: 'HomeInsuranceQuote', targetBundle: BUNDLES.SEGUROS, loginRequired: true },
];

const OFFERED_DAYS_AGO = 12;

/**
 * Dated relative to the sandbox's start, so a start on 12 January puts the offer on 31 December.
 */
export const notices: FeatureSandbox['notices'] = ({ startedOn, customers: { bento } }) => [
  {
    ...CATEGORIES.offer,
    code: 'HOME',
    to: bento.accounts[0],
    date: shift(startedOn, -OFFERED_DAYS_AGO, 'd'),
    titulo: 'Sua casa protegida',
    mensagem: 'Conheça o seguro residencial com chaveiro, encanador e eletricista a qualquer hora.',
    opens: { opr: 'seguroResidencial' },
  },
];

export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 30,
    text: 'Seguro residencial',
    description: 'Proteja sua casa e o que há nela',
    screen: 'HomeInsuranceQuote',
    kinds: ['PF', 'NC'],
  },
];
