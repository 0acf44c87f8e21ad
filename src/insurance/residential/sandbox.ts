import { BUNDLES } from '@/core/bundles/names';
import type { FeatureSandbox, MenuEntry } from '@/sandbox';
import { quotationAnswers } from '../quotation/answers/sandbox';
import { HOME_CATALOGUE } from './catalogue/sandbox';
import { homeQuotation } from './operations';

export const answers = quotationAnswers(homeQuotation, HOME_CATALOGUE);

/** Leads from the bank's offer to the sale. */
export const operations: FeatureSandbox['operations'] = [
  { opr: 'seguroResidencial', rn: true, target: 'HomeInsuranceQuote', targetBundle: BUNDLES.SEGUROS, loginRequired: true },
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
