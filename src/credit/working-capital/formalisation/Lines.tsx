import { Paragraph } from '@/design-system/components/text/Paragraph';

/** A text from the bank, with each line as a paragraph. */
export const Lines = ({ text = '' }: { text?: string }) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: lines can be identical, and their order never changes
  text.split('\n').map((line, place) => <Paragraph key={place}>{line}</Paragraph>);
