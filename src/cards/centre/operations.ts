/*
 * Requests the benefits that go with a card's modality; an answer without a list, or no answer at
 * all, is read as an empty list.
 */
import { gateway } from '@/core/request';

export interface Benefit {
  /** Also the identifier of its coupon. */
  codigoBeneficio: number;
  nomeBeneficio: string;
  textoDescricaoBeneficio?: string;
  imagemBase64?: string;
}

export const cardBenefitsRequest = gateway('vip').get<
  { codigoModalidade: number; codigoSubModalidade?: number },
  Benefit[],
  { listaBeneficio?: Benefit[] }
>('v1/central-cartao/beneficios', { read: (answer) => answer?.listaBeneficio ?? [] });
