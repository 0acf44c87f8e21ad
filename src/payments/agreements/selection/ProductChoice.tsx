/*
 * Shows one product as a checkbox card with its main fee, its promotion and a folded list of all
 * fees. It holds no state: the choice comes from the parent and each press goes back to it. The
 * small functions above the component turn fee records into text and leave out whatever the bank
 * didn't send.
 */
import { countOf, inReais, writeMonths } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { OptionRow } from '@/design-system/components/choice/OptionRow';
import { Accordion } from '@/design-system/components/line/Accordion';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { Note } from '@/journeys/pages/Note';
import type { ReceivedFee } from '../operations';
import { PRODUCTS, type Product } from '../products';
import type { Fees } from './fees';

interface Props {
  product: Product;
  /** Undefined if the bank hasn't sent them. */
  fees?: Fees;
  isChosen: boolean;
  onPress(): void;
}

/**
 * Places count from 0, so a first fee without a name becomes "Tarifa 1".
 */
const nameOf = ({ nomeTarifa }: ReceivedFee, place: number) => nomeTarifa ?? `Tarifa ${place + 1}`;

/**
 * A discount of 12.5 gives "12,5% de desconto". A count of 1 and a discount of 0 add nothing, so
 * such a fee has an empty description.
 */
const conditionsOf = ({ quantidadeLancamento: count, percentualFlexibilizacao: percentualTarifa }: ReceivedFee) =>
  [
    count > 1 && `A cada ${countOf(count, 'lançamento')}`,
    percentualTarifa && `${String(percentualTarifa).replace('.', ',')}% de desconto`,
  ]
    .filter(Boolean)
    .join('\n');

/**
 * Either part may be missing, and 0 months counts as missing. The general sentence appears only if
 * both are.
 */
function campaignOf({ promotionDuration: months, campaignText }: NonNullable<Fees['promotion']>) {
  const duration = months && `Promoção por ${writeMonths(months)}.`;
  return [campaignText, duration].filter(Boolean).join(' ') || 'Tarifas em promoção.';
}

/** A product that can be contracted, with what it costs. */
export function ProductChoice({ product, fees, isChosen, onPress }: Props) {
  const { name, purpose } = PRODUCTS[product];
  // Missing fees and an empty list differ: both hide the accordion, but only missing fees bring up
  // the note that they didn't load.
  const { list = [], highlight, promotion } = fees ?? {};
  return (
    <Card>
      <OptionRow
        borderless
        kind="checkbox"
        option={{ id: product, label: name, description: purpose }}
        chosen={isChosen}
        onPress={onPress}
      />
      {highlight && <SimpleLine label={highlight.nomeTarifa ?? 'Tarifa'} value={inReais(highlight.valorTarifa)} />}
      {promotion && <Note>{campaignOf(promotion)}</Note>}
      {!fees && <Note>As tarifas não carregaram. Confira-as no contrato, antes de assinar.</Note>}
      {list.length > 0 && (
        <Accordion title="Todas as tarifas">
          {list.map((fee, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: fees have no identity, and keep their order
            <SimpleLine key={place} label={nameOf(fee, place)} description={conditionsOf(fee)} value={inReais(fee.valorTarifa)} />
          ))}
        </Accordion>
      )}
    </Card>
  );
}
