import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';

/** Shown above a list with its total. */
export function TotalCard({ label, amount }: { label: string; amount: string }) {
  const { ColorTextSoft } = useTokens();
  return (
    <Card>
      <Caption color={ColorTextSoft}>{label}</Caption>
      <Title size="large">{amount}</Title>
    </Card>
  );
}
