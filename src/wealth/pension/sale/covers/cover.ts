import { KovError } from '@/core/errors';
import { type Cents, Money, onlyDigits } from '@/core/text';
import type { Range } from '../limits';

export const NESTLING = 1;
export const COMPANION = 3;
export const MINOR_SON = 5;
export const RIGHT_TERM = 7;

const TITLES: Record<number, string> = { [NESTLING]: 'Pecúlio', [COMPANION]: 'Companheiro(a)', [RIGHT_TERM]: 'Prazo certo' };
export const coverTitle = (code: number) => TITLES[code] ?? 'Filho menor';

/** Whether the customer enters the desired benefit or the contribution. */
export const BY_BENEFIT = '0';
export const BY_CONTRIBUTION = '1';

/** A cover with its price, in cents. */
export interface Cover {
  code: number;
  contribution: Cents;
  benefit: Cents;
  /** Its number with the insurance regulator. */
  susep: string;
}

export interface WireCover {
  valorContribuicaoRisco: number;
  valorBeneficioRisco: number;
  numeroProcessoSusep: string;
}

/** For some amounts, the company has no benefit or no price. Nobody should buy that. */
export function readCover(code: number, wire: WireCover): Cover {
  const contribution = Money.cents(wire.valorContribuicaoRisco);
  const benefit = Money.cents(wire.valorBeneficioRisco);
  if (!contribution || !benefit)
    throw new KovError('Nenhum benefício para este valor\nTente outro, ou siga sem esta proteção.', { nothingDone: true });
  return { code, contribution, benefit, susep: onlyDigits(wire.numeroProcessoSusep) };
}

export const writeCover = ({ code, contribution, benefit, susep }: Cover) => ({
  codigoCobertura: code,
  valorContribuicaoRisco: Money.reais(contribution),
  valorBeneficioRisco: Money.reais(benefit),
  numeroProcessoSusepRisco: susep,
});

/** A cover that the customer can choose. */
export interface CoverOffer {
  codigoCobertura: number;
  textoDescricao?: string;
  /** The limits of the benefit are missing if the customer can only enter the contribution. */
  valorMinimoBeneficioRisco?: number;
  valorMaximoBeneficioRisco?: number;
  valorMinimoContribuicaoRisco?: number;
  valorMaximoContribuicaoRisco?: number;
}

/** The company may offer more covers than a screen has words for. Nobody should buy one of those under another one's name. */
export const coversAmong = (known: number[], offers: CoverOffer[]) =>
  offers.filter(({ codigoCobertura }) => known.includes(codigoCobertura));

export function rangeOf(offer: CoverOffer, kind: string): Range {
  const [least = 0, most] =
    kind === BY_BENEFIT
      ? [offer.valorMinimoBeneficioRisco, offer.valorMaximoBeneficioRisco]
      : [offer.valorMinimoContribuicaoRisco, offer.valorMaximoContribuicaoRisco];
  return { least: Money.cents(least), most: Money.cents(most) };
}

export interface CoverRequest {
  numeroSimulacao: number;
  codigoCobertura: number;
  textoTipoSimulacao: string;
  valor: number;
  /** The partner's sex. */
  textoSexo?: string;
}
