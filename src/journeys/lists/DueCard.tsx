import { Text, View } from 'react-native';
import { Card, type CardPropsType } from '@/design-system/components/card/Card';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Icon } from '@/design-system/components/icon/Icon';
import { Divider } from '@/design-system/components/line/Divider';
import { LineBody } from '@/design-system/components/line/LineBody';
import { DEBOUNCE_TIME } from '@/design-system/components/press/Touchable';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import type { StateView } from '../tracker/states';
import { StateTag } from '../tracker/Tracker';

interface Props extends Pick<CardPropsType, 'onPress' | 'style'> {
  title: string;
  amount: string;
  /** What the amount is, for example "falta pagar". */
  text?: string;
  /** How much of it is done, in per cent and in words. Below that, what comes next or what it leads to. */
  due?: { percent: number; done: string; icon?: string; label: string; value: string };
  note?: string;
  /** If it was returned to the customer, the card is red. */
  state?: StateView;
}

/** Something that the customer owns or owes, and that grows or shrinks in parts. */
export function DueCard({ title, amount, text, due, note, state, onPress, style }: Props) {
  const styles = useStyles(DueCardStyles);
  const color = state?.tone === 'returned' ? styles.late : undefined;
  return (
    <Card debounceTime={DEBOUNCE_TIME} onPress={onPress} style={style} contentStyle={styles.card}>
      <View style={styles.heading}>
        <Title size="xSmall" accessibilityRole="text" style={styles.title}>
          {title}
        </Title>
        {onPress && <Icon name="ui-chevron-small-right" color={styles.soft} />}
      </View>
      {/* The amount stays on one line, also with enlarged text on a small phone. */}
      <Text maxFontSizeMultiplier={amount.length < 'R$ 1.000.000,00'.length ? 1.3 : 1} style={styles.amount}>
        {amount}
      </Text>
      <View style={styles.pair}>
        <Caption soft>{text}</Caption>
        {due && <Caption soft>{due.done}</Caption>}
      </View>
      {due && (
        <ProgressBar
          still
          importantForAccessibility="no-hide-descendants" // the words above it say the same
          value={due.percent}
          color={color}
          style={styles.below}
        />
      )}
      {note && (
        <Caption soft style={styles.below}>
          {note}
        </Caption>
      )}
      {state && (
        <View style={styles.below}>
          <StateTag state={state} />
        </View>
      )}
      {due && (
        <>
          <Divider style={styles.line} />
          <View style={styles.next}>
            <LineBody
              prefixIconProps={{ name: due.icon ?? 'ui-calendar', ...(color && { color }) }}
              label={due.label}
              value={due.value}
            />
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
  below: { marginTop: tokens.SizeSpaceSmall },
  line: { marginTop: tokens.SizeSpaceRegular },
  next: { flexDirection: 'row', paddingTop: tokens.SizeSpaceRegular },
  soft: tokens.ColorTextSoft,
  late: tokens.ColorTextCritical,
}));
