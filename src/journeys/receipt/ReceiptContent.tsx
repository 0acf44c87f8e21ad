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
import { Perforation } from '../pages/Perforation';
import { readReceipt } from './receipt';

/** Formats a receipt's text for a phone. */
export function ReceiptContent({ text }: { text: string }) {
  const { blocks, ...head } = readReceipt(text);
  const [first, ...others] = blocks;
  const isJoined = first !== undefined && 'facts' in first;
  const below = isJoined ? others : blocks;
  return (
    <>
      {isJoined ? <Details head={<ReceiptHead {...head} isJoined />} details={first.facts} /> : <ReceiptHead {...head} />}
      {below.map((block, index) => {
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

interface HeadProps extends Omit<ReturnType<typeof readReceipt>, 'blocks'> {
  /** Whether it's the upper part of a card. */
  isJoined?: boolean;
}

/** The bank, and what the receipt is for. */
function ReceiptHead({ title, amount, payee, isJoined }: HeadProps) {
  const styles = useStyles(HeadStyles);
  return (
    <>
      <View style={[styles.head, isJoined && styles.joined]}>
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
      {isJoined && <Perforation />}
    </>
  );
}

const HeadStyles = createStyles((tokens) => ({
  head: {
    gap: tokens.SizeSpaceTiny,
    padding: 20,
    borderRadius: tokens.SizeBorderRadiusLarge,
    backgroundColor: tokens.ColorBackgroundHighlightDefault,
  },
  // Covers the card's padding.
  joined: {
    marginTop: -tokens.SizeSpaceSmall,
    marginHorizontal: -20,
    marginBottom: -tokens.SizeSpaceSmall,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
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
