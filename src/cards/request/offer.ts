/*
 * Turns the bank's offers into what the customer reads and what the delivery code works with. Both
 * annuity texts take the fee and the waiver from the same two helpers, so they can't disagree on
 * when a card is free. Addresses pass the street filter before their fields are renamed for a
 * delivery.
 */
import { inReais, isNo, Money, writeMoney } from '@/core/text';
import { type Delivery, deliveriesOf } from '@/journeys/address/delivery';
import type { Offer, OfferedAddress } from './operations';
import { translate } from './texts';

/** Variants of a card have the same modality. */
export const idOf = ({ codigoModalidade, codigoSubmodalidade }: Offer) => `${codigoModalidade}-${codigoSubmodalidade}`;

type Annuity = Pick<Offer, 'dadosAnuidade' | 'regraIsencao'>;

/**
 * The fee comes in reais and is compared and written in cents: 24.9 ends up as R$ 24,90. A missing
 * fee stays undefined, which is not the same as 0.
 */
const feeOf = ({ dadosAnuidade }: Annuity) => Money.cents(dadosAnuidade.valorParcelaTitulo);

/** Returns undefined for cards whose annuity isn't waived, whatever is spent. */
function discountOf({ regraIsencao: rule }: Annuity) {
  if (!rule || isNo(rule.indicadorParticipacaoDescontoAnuidade)) return;
  return { exemptionFeeDiscountValue: inReais(rule.valorLimiteIsencao) };
}

/** Customers read it before they order the card, so it's never empty. */
export function annuityTextConfirm(offer: Annuity): string {
  const instalment = feeOf(offer);
  // Without this line a missing fee would slip past the strict comparison with 0 and reach
  // writeMoney.
  if (instalment === undefined) return 'O banco não informou o preço';
  if (instalment === 0) return translate('cardOnboarding.confirmCard.freeAnnuinityExemptionFee');
  const fee = { exemptionFeeValue: writeMoney(instalment) };
  const discount = discountOf(offer);
  return discount
    ? translate('cardOnboarding.confirmCard.annuinityExemptionFeeWithDiscount', { ...fee, ...discount })
    : translate('cardOnboarding.confirmCard.annuinityExemptionFee', fee);
}

export function annuityTextDetail(offer: Annuity): string {
  // Tested before the waiver, so a fee of 0 reads as free even if the card also takes part in the
  // discount.
  if (feeOf(offer) === 0) return translate('cardOnboarding.prioritizedOffer.freeAnnuinityExemptionFee');
  const discount = discountOf(offer);
  return discount ? translate('cardOnboarding.prioritizedOffer.annuinityExemptionFeeWithDiscount', discount) : '';
}

/**
 * A missing list counts as an empty one, so callers can pass on `enderecos` as it came.
 */
export const filterAddressesWithStreet = (addresses: OfferedAddress[] = []) => addresses.filter(({ logradouro }) => logradouro);

export const offeredDeliveries = (addresses?: OfferedAddress[]): Delivery[] =>
  deliveriesOf(
    filterAddressesWithStreet(addresses).map((address) => ({
      codigoSequencialEndereco: address.numeroSequencialEndereco,
      codigoTipoEndereco: address.codigoTipoEndereco,
      textoLogradouro: address.logradouro ?? '',
      textoComplemento: address.complemento,
      textoBairro: address.bairro,
      textoMunicipioEndereco: address.municipio,
      siglaUf: address.uf,
    })),
  );
