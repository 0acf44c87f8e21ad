/*
 * Puts a soft label above a large amount in a card; the amount arrives as text, so callers format
 * it first.
 */
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';

/** Shown above a list with its total. */
export function TotalCard({ label, amount }: { label: string; amount: string }) {
  return (
    <Card>
      <Caption soft>{label}</Caption>
      <Title size="large">{amount}</Title>
    </Card>
  );
}
