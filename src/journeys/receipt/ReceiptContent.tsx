/*
 * Turns a receipt's plain text into cards, headings and paragraphs. `readReceipt` takes the text
 * apart: title, amount and payee go to `ReceiptHead`, and the remaining blocks are drawn below it
 * in their order. Facts become a `Details` card, framed text a neutral card, and other text a
 * paragraph, or an `Introduction` if it leads to facts.
 */
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { BrandMark } from '@/design-system/components/icon/BrandMark';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { Details } from '../pages/Details';
import { readReceipt } from './receipt';

/** Formats a receipt's text for a phone. */
export function ReceiptContent({ text }: { text: string }) {
  const { blocks, ...head } = readReceipt(text);
  // Facts at the very start share the head's card, so `below` skips them. If text comes first,
  // that card has only the head, and no block is skipped.
  const facts = blocks[0] && 'facts' in blocks[0] ? blocks[0].facts : [];
  const below = facts.length > 0 ? blocks.slice(1) : blocks;
  return (
    <>
      <Details head={<ReceiptHead {...head} />} details={facts} />
      {below.map((block, index) => {
        if ('facts' in block) return <Details key={JSON.stringify(block)} details={block.facts} />;
        // Must come before the search for headings, or the last line of a frame above facts would
        // become their heading.
        if (block.isFramed) {
          return (
            <Card key={block.text} neutral contentStyle={spaced}>
              {block.text.split('\n').map((paragraph) => (
                <Paragraph key={paragraph}>{paragraph}</Paragraph>
              ))}
            </Card>
          );
        }
        // Text that ends a group, such as a list of payees, belongs to the facts above and stays a
        // paragraph even if more facts follow. The last block has no successor, and `in` throws on
        // undefined, hence the empty object.
        const headsFacts = !block.endsFacts && 'facts' in (below[index + 1] ?? {});
        return headsFacts ? (
          <Introduction key={block.text} text={block.text} />
        ) : (
          <Paragraph key={block.text}>{block.text}</Paragraph>
        );
      })}
    </>
  );
}

/** The bank, and what the receipt is for. */
function ReceiptHead({ title, amount, payee }: Omit<ReturnType<typeof readReceipt>, 'blocks'>) {
  const styles = useStyles(HeadStyles);
  // With an amount, the title shrinks to a caption above it. `readReceipt` gives undefined for a
  // missing part, because `&&` would pass an empty string on as text directly inside the `View`.
  return (
    <View style={styles.head}>
      <View style={styles.bank}>
        <BrandMark size={32} />
        <Label color={styles.color} style={styles.strong}>
          Kovara
        </Label>
      </View>
      {title && (amount ? <Caption color={styles.softColor}>{title}</Caption> : <Title color={styles.color}>{title}</Title>)}
      {amount && (
        <Title size="display" color={styles.color}>
          {amount}
        </Title>
      )}
      {payee && (
        <Paragraph color={styles.color}>
          para{' '}
          <Label color={styles.color} style={styles.strong}>
            {payee}
          </Label>
        </Paragraph>
      )}
    </View>
  );
}

const HeadStyles = createStyles((tokens) => ({
  head: {
    gap: tokens.SizeSpaceTiny,
    padding: 20,
    // Covers the card's padding, and the space above the notches.
    marginTop: -tokens.SizeSpaceXsmall,
    marginBottom: -tokens.SizeSpaceSmall,
    marginHorizontal: -20,
    backgroundColor: tokens.ColorBackgroundHighlightDefault,
  },
  bank: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    marginBottom: tokens.SizeSpaceSemiregular,
  },
  strong: { fontWeight: '600' },
  color: tokens.ColorTextOnHighlight,
  softColor: 'rgba(255, 255, 255, 0.8)',
}));

/** The last line before a card with facts is used as its heading. */
function Introduction({ text }: { text: string }) {
  const lines = text.split('\n');
  // A lone line such as "Quem paga" leaves `lines` empty and becomes just a heading.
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
