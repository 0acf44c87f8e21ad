/*
 * Works out delivery for several parcels: quoteParcels asks for a quote for each, and togetherOf
 * merges the answers into one list. The other functions check the postcode and write prices and
 * times for display.
 */
import { countOf, inReais, Money } from '@/core/text';
import { MarketplaceService } from '../shared/MarketplaceService';
import type { FreightOption } from '../shared/operations';

/** A quantity of one product from one seller. */
export interface Parcel {
  skuId: string;
  seller: string;
  quantity: number;
}

/**
 * Counts only digits, so "12345-678" is complete with or without the hyphen.
 */
export const isPostalCodeComplete = (typed: string) => typed.replace(/\D/g, '').length === 8;

/** Adds the prices of all parcels. Only options available for every parcel are included. */
export function togetherOf([first = [], ...others]: FreightOption[][]): FreightOption[] {
  return first.flatMap((option) => {
    const all = [
      option,
      ...others.flatMap((each) => each.find(({ textoTipoFrete }) => textoTipoFrete === option.textoTipoFrete) ?? []),
    ];
    // With three parcels, `others` has 2, so 2 entries or fewer mean that a parcel lacks this
    // option.
    if (all.length <= others.length) return [];
    const price = Money.sum(all.map(({ valorFrete }) => Money.cents(valorFrete)));
    // Prices add up, but the slowest parcel decides the time: 3 and 5 days become 5.
    const days = Math.max(...all.map(({ quantidadeDiasEntrega }) => quantidadeDiasEntrega));
    return { ...option, valorFrete: Money.reais(price), quantidadeDiasEntrega: days };
  });
}

export async function quoteParcels(postalCode: string, parcels: Parcel[]): Promise<FreightOption[]> {
  // If one quote fails, all fail, as the sum would be too low without it.
  const answers = await Promise.all(
    parcels.map(({ skuId, seller, quantity }) => MarketplaceService.getCepValues(postalCode, seller, quantity, skuId)),
  );
  return togetherOf(answers.map(({ listaFrete = [] }) => listaFrete));
}

export const priceOfFreight = ({ valorFrete }: FreightOption) => (Money.cents(valorFrete) === 0 ? 'Grátis' : inReais(valorFrete));
export const timeOfFreight = ({ quantidadeDiasEntrega: days }: FreightOption) =>
  `Em até ${countOf(days, 'dia útil', 'dias úteis')}`;
