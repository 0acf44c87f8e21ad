import { Paragraph } from '@/design-system/components/text/Paragraph';

/** A text of the bank, a paragraph for each of its lines. */
export const Lines = ({ text = '' }: { text?: string }) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: lines may repeat, and never move
  text.split('\n').map((line, place) => <Paragraph key={place}>{line}</Paragraph>);
