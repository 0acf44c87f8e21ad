import { fetchAnswer } from '@/core/query';
import { defineCardOption } from '../options';
import { hasCredit } from '../store';
import { cardBenefitsRequest } from './operations';
import { modalityOf } from './queries';

export const benefitsOption = defineCardOption({
  id: 'BENEFICIOS',
  label: 'Benefícios e anuidade',
  iconName: 'rewards-gift',
  place: 'card',
  visibleWhen: hasCredit,
  load: (card) => fetchAnswer(cardBenefitsRequest, modalityOf(card)),
  target: 'LumenoBenefits',
});
