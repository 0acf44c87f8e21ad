import type { IconPropsType } from '@/design-system/components/icon/Icon';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { CardRows } from '@/journeys/pages/CardRows';

interface Notice {
  text: string;
  look?: Pick<IconPropsType, 'name' | 'status'>;
}

/** The bank's messages about a request, in the order in which they come. */
export const NoticeRows = ({ title, notices }: { title?: string; notices: Notice[] }) => (
  <CardRows title={title}>
    {notices.map(({ text, look }, place) => (
      // Two messages can be identical.
      // biome-ignore lint/suspicious/noArrayIndexKey: the order of the messages never changes
      <SimpleLine key={place} label={text} prefixIconProps={look} />
    ))}
  </CardRows>
);
