import { inReais, writeMonths } from '@/core/text';
import { type Detail, fact } from '@/journeys/pages/fact';
import type { Wish } from './operations';

/** The customer's requirements for the plan, apart from the first amount. */
export const factsOf = ({
  valorObjetivoContrato: target,
  valorAdicionalInvestimento: monthly,
  quantidadeMes,
}: Wish): Detail[] => [
  ...fact('Valor do objetivo', target > 0 && inReais(target)),
  ...fact('Planejado por mês', monthly > 0 && inReais(monthly)),
  ...fact('Prazo', writeMonths(quantidadeMes)),
];
