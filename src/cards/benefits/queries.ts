import type { Card } from '../store';
import { cardBenefitsRequest } from './operations';

export function benefitsOf({ codigoModalidadeCartao, codigoSubModalidade }: Card) {
  const modality = { codigoModalidadeCartaoCredito: codigoModalidadeCartao, codigoSubModalidadeCartao: codigoSubModalidade };
  return { queryKey: ['card benefits', modality], queryFn: () => cardBenefitsRequest(modality), staleTime: 60_000 };
}
