/*
 * Lays out one instalment as a pressable row, with the year as its title and labels on the left of
 * their values.
 */
import { withSlashes } from '@/core/date';
import { inReais } from '@/core/text';
import type { Detail } from '@/journeys/pages/Details';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import type { FgtsInstalment } from './operations';

interface Props {
  instalment: FgtsInstalment;
  /** An additional line with the cost or the contract. */
  more?: Detail;
  onPress(): void;
}

/**
 * `as const` keeps the colour as a literal type instead of widening it to any string.
 */
const right = (rightValue?: string) => ({ rightValue, rightColor: 'disabled' as const });

/**
 * Without `more`, both complement props are undefined.
 */
export const FgtsInstalmentRow = ({ instalment, more, onPress }: Props) => (
  <KovSimpleItem
    title={String(instalment.anoParcelaFgts)}
    subtitle="Parcela"
    subtitleLineConfig={right(inReais(instalment.valorParcela))}
    description="Vencimento"
    descriptionLineConfig={right(withSlashes(instalment.dataVencimentoParcela))}
    complement={more?.label}
    complementLineConfig={more && right(more.value)}
    enabledChevron
    onPress={onPress}
  />
);
