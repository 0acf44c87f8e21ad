/*
 * Declares the request for the redeemed benefits. An entry joins the row's texts to the fields its
 * sheet needs.
 */
import { relationshipSystem } from '../kit/systems';
import type { InsuranceBenefit } from './sheets';

export interface ListedBenefit extends InsuranceBenefit {
  codigoBeneficio: number;
  textoBeneficio: string;
  textoDescricao: string;
}

export const listBenefits = relationshipSystem.get<void, { listaBeneficio?: ListedBenefit[] }>('v1/beneficios/resgatados');
