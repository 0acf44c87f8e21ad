import type { MenuEntry } from '@/sandbox';
import { quotationAnswers } from '../quotation/answers/sandbox';
import { HOME_CATALOGUE } from './catalogue/sandbox';
import { homeQuotation } from './operations';

export const answers = quotationAnswers(homeQuotation, HOME_CATALOGUE);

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
