import { listIn, withMembers } from '@/core/request';
import { relationshipSystem } from '../kit/systems';
import type { InsuranceBenefit } from './sheets';

export interface ListedBenefit extends InsuranceBenefit {
  codigoBeneficio: number;
  textoBeneficio: string;
  textoDescricao?: string;
}

/** The insurer may call the list, and what it says of each benefit, something else. */
const benefitIn: (benefit: object) => ListedBenefit = withMembers({
  codigoBeneficio: /^(codigo|id|numero)/i,
  textoBeneficio: /^(nome|titulo|texto)/i,
});
export const listBenefits = relationshipSystem.get<void, ListedBenefit[], Record<string, object[]>>('v1/beneficios/resgatados', {
  read: (answer) => listIn(answer).map(benefitIn),
});
