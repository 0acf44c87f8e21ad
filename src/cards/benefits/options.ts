import { queryClient } from '@/core/query';
import { defineCardOption } from '../options';
import { hasCredit } from '../store';
import { benefitsOf } from './queries';

export const benefitsOption = defineCardOption({
  id: 'BENEFICIOS',
  label: 'Benefícios e anuidade',
  iconName: 'rewards-gift',
  place: 'card',
  visibleWhen: hasCredit,
  load: (card) => queryClient.fetchQuery(benefitsOf(card)),
  target: 'LumenoBenefits',
});
