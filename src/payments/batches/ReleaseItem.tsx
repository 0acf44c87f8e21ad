import { inReais } from '@/core/text';
import { TabularLine } from '@/design-system/components/line/TabularLine';

const RELEASES_LABEL = 'Lançamentos';

interface Props {
  title: string;
  /** "Pix", "TED" */
  type: string;
  value: number;
  status: string;
  /** Number of payments in the batch. */
  total?: number;
  onPress(): void;
}

/** A batch, or one of its payments. */
export const ReleaseItem = ({ title, type, value, status, total, onPress }: Props) => (
  <TabularLine
    label={title}
    value={inReais(value)}
    prefixIconProps={type === 'Pix' ? { name: 'fin-pix' } : undefined}
    lines={[...(total ? [{ description: RELEASES_LABEL, value: String(total) }] : []), { description: type, value: status }]}
    onPress={onPress}
  />
);
