import type { IconPropsType } from '@/design-system/components/icon/Icon';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';

interface Notice {
  text: string;
  look?: Pick<IconPropsType, 'name' | 'status'>;
}

/** What the bank says of a request, in its order. */
export const NoticeRows = ({ title, notices }: { title?: string; notices: Notice[] }) => (
  <CardRows title={title}>
    {notices.map(({ text, look }, place) => (
      // Two may say the same.
      // biome-ignore lint/suspicious/noArrayIndexKey: they never change their order
      <SimpleLine key={place} label={text} prefixIconProps={look?.status ? { ...look, color: undefined } : look} />
    ))}
  </CardRows>
);
