/*
 * Lists the terms of the offered plan for both the order form and the result screen, so they can't
 * differ.
 */
import { inReais } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import type { ContractFlowData } from './operations';

export const planDetails = (plan: ContractFlowData) => [
  ...fact('Plano', plan.nomePlano),
  ...fact('Desconto', plan.textoDesconto),
  ...fact('Primeira recarga', inReais(plan.valorRecarga)),
  ...fact('Entrega', plan.textoEnderecoEntrega),
];
