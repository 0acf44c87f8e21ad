/*
 * Holds the wording for additional cards and turns their annuity into text. `priceOf` decides
 * whether there is a price at all, and both `writeAnnuity` and the introduction build on it.
 */
import { inReais } from '@/core/text';
import { defineTexts } from '../texts/defineTexts';
import type { Annuity } from './operations';

export const translate = defineTexts({
  'cards.additionalCards.onboarding.firstTitle': 'Dê um cartão a quem você confia',
  'cards.additionalCards.onboarding.secondTitle': 'Você escolhe quanto do seu limite a pessoa usa',
  'cards.additionalCards.onboarding.thirdTitle': 'As compras vêm separadas na sua fatura',
  'cards.additionalCards.onboarding.thirdSubtitle': 'Anuidade de {parcel}x de {value} por adicional.',
  'cards.additionalCards.address.header': 'Cartão adicional',
  'cards.additionalCards.address.subtitle': 'Para onde enviamos o cartão?',
  'cards.additionalCards.address.description': 'Alguém precisa estar no endereço para receber.',
});

/**
 * The names `parcel` and `value` must match the placeholders in `thirdSubtitle`. Without
 * installments there is no price, whatever the amount says.
 */
export const priceOf = ({ quantidadeParcelaAdicional: parcel, valorParcelaAdicional: value }: Annuity) =>
  parcel === 0 ? undefined : { parcel, value: inReais(value) };

/**
 * 12 installments are written as "12x de" and the amount of one, not the yearly total.
 */
export function writeAnnuity(annuity: Annuity) {
  const price = priceOf(annuity);
  return price ? `${price.parcel}x de ${price.value}` : 'Sem anuidade';
}
