import type { Cents } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { useReais } from '@/journeys/amounts/amounts';
import { ShareChart } from '@/journeys/charts/ShareChart';
import type { Part } from '@/journeys/charts/shares';
import { sharesOf } from '@/journeys/charts/shares';

/** A ring chart with a legend, showing how the money is divided among the funds. Not shown for empty plans. */
export function Wallet({ title, slices }: { title: string; slices: Part<Cents>[] }) {
  const write = useReais();
  const shares = sharesOf(slices);
  if (shares.length === 0) return null;
  return (
    <Card>
      <ShareChart title={title} shares={shares} write={write} />
    </Card>
  );
}
