import { Text, View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Icon } from '@/design-system/components/icon/Icon';
import { Divider } from '@/design-system/components/line/Divider';
import { LineBody } from '@/design-system/components/line/LineBody';
import { DEBOUNCE_TIME } from '@/design-system/components/press/Touchable';
import { Tag } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';

interface Props {
  title: string;
  amount: string;
  /** What the amount is, for example "falta pagar". */
  text: string;
  /** How many of how many parts are paid, and the next one's day and amount. */
  due?: { paid: number; count: number; day: string; amount: string };
  /** What is late, as a tag. The card is red then. */
  late?: string;
  onPress(): void;
}

/** Something that the customer pays in parts: what is left, and what is due next. */
export function DueCard({ title, amount, text, due, late, onPress }: Props) {
  const styles = useStyles(DueCardStyles);
  const color = late ? styles.late : undefined;
  return (
    <Card debounceTime={DEBOUNCE_TIME} onPress={onPress} contentStyle={styles.card}>
      <View style={styles.heading}>
        <Title size="xSmall" accessibilityRole="text" style={styles.title}>
          {title}
        </Title>
        <Icon name="ui-chevron-small-right" color={styles.soft} />
      </View>
      {/* The amount stays on one line, also with enlarged text on a small phone. */}
      <Text maxFontSizeMultiplier={amount.length < 'R$ 1.000.000,00'.length ? 1.3 : 1} style={styles.amount}>
        {amount}
      </Text>
      <View style={styles.pair}>
        <Caption soft>{text}</Caption>
        {due && <Caption soft>{`${due.paid} de ${due.count} pagas`}</Caption>}
      </View>
      {late && <Tag light type="critical" label={late} style={styles.tag} />}
      {due && (
        <>
          <ProgressBar
            still
            importantForAccessibility="no-hide-descendants" // the numbers above it say the same
            value={(100 * due.paid) / due.count}
            color={color}
            style={styles.bar}
          />
          <Divider />
          <View style={styles.next}>
            <LineBody prefixIconProps={{ name: 'ui-calendar', ...(late && { color }) }} label={due.day} value={due.amount} />
          </View>
        </>
      )}
    </Card>
  );
}

const DueCardStyles = createStyles((tokens) => ({
  card: { paddingVertical: tokens.SizeSpaceRegular },
  heading: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  title: { flex: 1 },
  amount: { ...textStyle(26, '700'), marginTop: tokens.SizeSpaceXsmall, color: tokens.ColorTextDefault },
  pair: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: tokens.SizeSpaceSemiregular },
  tag: { marginTop: tokens.SizeSpaceSmall },
  bar: { marginTop: tokens.SizeSpaceSmall, marginBottom: tokens.SizeSpaceRegular },
  next: { flexDirection: 'row', paddingTop: tokens.SizeSpaceRegular },
  soft: tokens.ColorTextSoft,
  late: tokens.ColorTextCritical,
}));
