import { Card } from '@/design-system/components/card/Card';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Details } from '../pages/Details';
import { receiptBlocks } from './receipt';

/** Formats a receipt's text for a phone. */
export function ReceiptContent({ text }: { text: string }) {
  const blocks = receiptBlocks(text);
  return blocks.map((block, index) => {
    if ('facts' in block) return <Details key={JSON.stringify(block)} details={block.facts} />;
    if (block.isFramed) {
      return (
        <Card key={block.text} neutral contentStyle={spaced}>
          {block.text.split('\n').map((paragraph) => (
            <Paragraph key={paragraph}>{paragraph}</Paragraph>
          ))}
        </Card>
      );
    }
    const headsFacts = !block.endsFacts && 'facts' in (blocks[index + 1] ?? {});
    return headsFacts ? (
      <Introduction key={block.text} text={block.text} />
    ) : (
      <Paragraph key={block.text}>{block.text}</Paragraph>
    );
  });
}

/** The last line before a card with facts is used as its heading. */
function Introduction({ text }: { text: string }) {
  const lines = text.split('\n');
  const heading = lines.pop();
  if (lines.length === 0) return <SectionHeading>{heading}</SectionHeading>;
  return (
    <>
      <Paragraph>{lines.join('\n')}</Paragraph>
      <SectionHeading style={closeBelow}>{heading}</SectionHeading>
    </>
  );
}

const closeBelow = { marginTop: -8 };
const spaced = { gap: 8 };
