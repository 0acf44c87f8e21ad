/*
 * Draws what a goal is made of: a chart of its asset classes or risks, the list of its investments
 * with their shares, and a message for a goal that has none. The chart and the rows take the same
 * assets and the same grouping, so a caller has to pass equal props to both for them to agree.
 */
import { apportion } from '@/core/text/apportion';
import { Card } from '@/design-system/components/card/Card';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { useReais } from '@/journeys/amounts/amounts';
import { writePercent } from '@/journeys/amounts/writePercent';
import { ShareChart } from '@/journeys/charts/ShareChart';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { useClassColors } from '../../shared/useClassColors';
import type { GoalAsset } from '../goal';
import { getColorRisk, groupOf, type SliceKind, slicesOf } from './slices';

interface Props {
  assets: GoalAsset[];
  by: SliceKind;
}

export function AllocationChartView({ assets, by }: Props) {
  const write = useReais();
  // A hook can't be called conditionally, so the class colours are fetched even when the slices
  // are coloured by risk.
  const getColorClass = useClassColors();
  return (
    <Card>
      <ShareChart title="Total" shares={slicesOf(assets, by, by === 'class' ? getColorClass : getColorRisk)} write={write} />
    </Card>
  );
}

/**
 * Shares are counted in tenths of a per cent, so 333 of the 1000 parts become 33.3. Rounding each
 * share alone would give three equal investments 99.9 together. The results are read by place, so
 * they must stay in the order of the assets.
 */
export function AssetRows({ assets, by }: Props) {
  const write = useReais();
  // Together exactly 100, as in the chart.
  const tenths = apportion(
    1000,
    assets.map(({ worth }) => worth),
  );
  return (
    <CardRows title="Investimentos vinculados">
      {assets.map((asset, place) => (
        <SimpleLine
          key={asset.codigoAtivoFinanceiro}
          label={asset.nomeAtivoFinanceiro}
          description={`${groupOf(asset, by).name} · ${writePercent(tenths[place] / 10, 1)}`}
          value={write(asset.worth)}
        />
      ))}
    </CardRows>
  );
}

export const NothingLinked = ({ onLink }: { onLink(): void }) => (
  <Message
    iconName="happy-sweat-face"
    title="Nada investido ainda"
    text="Você não possui investimentos vinculados a este objetivo, para fazer o vínculo"
    action={{ label: 'Clique aqui', onPress: onLink }}
  />
);
