/*
 * Draws stocks as lines with name, description and logo, for suggestions, positions and history
 * alike. The caller decides what a line says and whether it can be pressed, and this component
 * fetches the logos by company code. Lines don't wait for the logos: they appear with the drawing
 * first and change once the pictures arrive.
 */
import { lasting, useAnswer } from '@/core/query';
import { countOf } from '@/core/text';
import type { LineValue } from '@/design-system/components/line/line-value';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { CardRows } from '@/journeys/pages/CardRows';
import type { WhenEmpty } from '@/journeys/pages/emptiness';
import { getCompanyLogo, type Lot, type Stock } from './operations';

/** "AURA3 - Aurora Energia" */
export const nameOf = ({ codigoTitulo, descricaoTitulo }: Stock) => [codigoTitulo, descricaoTitulo].filter(Boolean).join(' - ');

export const writeShares = (count: number) => countOf(count, 'ação', 'ações');

/** "10 ações · R$ 120,00" */
export const writeLot = ({ quantidade, valorTotal }: Lot, write: (reais: number) => string) =>
  `${writeShares(quantidade)} · ${write(valorTotal)}`;

const loadLogos = lasting(async ({ codes, oneByOne }: { codes: string[]; oneByOne: boolean }) => {
  // Codes A and B become two requests, [A] and [B], or a single one for [A, B].
  const requests = oneByOne ? codes.map((code) => [code]) : [codes];
  const answers = await Promise.all(requests.map((titulos) => getCompanyLogo({ titulos })));
  // Keyed by code, so the order in which the pictures come back doesn't matter.
  return Object.fromEntries(answers.flat().map(({ codigoTitulo, imagemTitulo }) => [codigoTitulo, imagemTitulo]));
});

interface Props<T> {
  title?: string;
  empty?: WhenEmpty;
  stocks: T[];
  describe(stock: T): { description: string; value?: LineValue };
  /**
   * If it is left out, the lines get no press handler.
   */
  onPress?(stock: T): void;
  /** Loads each logo separately. */
  oneByOne?: boolean;
}

/** A list of companies with their logos. If a logo can't be loaded, a drawing is shown instead. */
export function StockRows<T extends Stock>({ title, empty, stocks, describe, onPress, oneByOne = false }: Props<T>) {
  // A company that appears in several rows has its logo requested once.
  const codes = [...new Set(stocks.map(({ codigoTitulo }) => codigoTitulo))];
  // An empty list sends no request, though the hook itself must still be called.
  const { data: logos } = useAnswer(loadLogos, { codes, oneByOne }, { enabled: codes.length > 0 });
  // Undefined, while nothing is loaded, and "", for a company without a logo, both lead to the
  // drawing.
  const pictureOf = (base64?: string) =>
    base64
      ? { prefixImageProps: { source: { base64 }, width: 24, height: 24 } }
      : { prefixIconProps: { name: 'business-graph-line' } };
  // A company can appear more than once.
  const rows = stocks.map((stock, place) => ({ stock, key: `${stock.codigoTitulo} ${place}` }));
  return (
    <CardRows title={title} empty={empty}>
      {rows.map(({ stock, key }) => (
        <NavigationLine
          key={key}
          label={nameOf(stock)}
          {...describe(stock)}
          {...pictureOf(logos?.[stock.codigoTitulo])}
          onPress={onPress && (() => onPress(stock))}
        />
      ))}
    </CardRows>
  );
}
