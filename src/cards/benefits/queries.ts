/*
 * Fetches a card's benefits by its modality and sub-modality, renaming the card's fields to those
 * the request expects.
 */
import { useAnswer } from '@/core/query';
import type { Card } from '../store';
import { cardBenefitsRequest } from './operations';

export const useBenefits = ({ codigoModalidadeCartao, codigoSubModalidade }: Card) =>
  useAnswer(cardBenefitsRequest, {
    codigoModalidadeCartaoCredito: codigoModalidadeCartao,
    codigoSubModalidadeCartao: codigoSubModalidade,
  });
