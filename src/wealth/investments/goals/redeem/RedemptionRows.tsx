import { withSlashes } from '@/core/date';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';
import { formatCurrencyBRL } from '../../shared/format';
import type { DatedRedemption } from '../operations';

export const RedemptionRows = ({ redemptions = [] }: { redemptions?: DatedRedemption[] }) => (
  <CardRows empty="never">
    {redemptions.map((each) => (
      <SimpleLine
        key={each.codigoAtivoFinanceiro}
        label={each.nomeAtivoFinanceiro}
        description={each.dataCredito && `Cai em ${withSlashes(each.dataCredito)}`}
        value={formatCurrencyBRL(each.valorResgate)}
      />
    ))}
  </CardRows>
);
