import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Details } from '../pages/Details';
import { receiptBlocks } from './receipt';

/** The receipt's text, easy to read on a phone. */
export const ReceiptContent = ({ text }: { text: string }) =>
  receiptBlocks(text).map((block) =>
    'text' in block ? (
      <Paragraph key={block.text}>{block.text}</Paragraph>
    ) : (
      <Details key={JSON.stringify(block)} details={block.facts} />
    ),
  );
