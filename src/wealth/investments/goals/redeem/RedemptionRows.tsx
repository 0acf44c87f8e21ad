/*
 * Lists redemptions with the day on which each arrives and the amount left after tax. Reais become
 * cents before the tax is taken off. Rows are keyed by asset code, so a code may occur once per
 * list.
 */
import { withSlashes } from '@/core/date';
import { Money, writeMoney } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { afterTax } from '../../order/tax';
import type { DatedRedemption } from '../operations';

export const RedemptionRows = ({ redemptions = [] }: { redemptions?: DatedRedemption[] }) => (
  <CardRows>
    {redemptions.map((each) => (
      <SimpleLine
        key={each.codigoAtivoFinanceiro}
        label={each.nomeAtivoFinanceiro}
        description={`Cai em ${withSlashes(each.dataCredito)}`}
        value={writeMoney(afterTax(Money.cents(each.valorResgate), Money.cents(each.valorImposto)))}
      />
    ))}
  </CardRows>
);
