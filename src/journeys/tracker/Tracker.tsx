/*
 * Draws the state of a proposal in four forms: a tag, a list row, a numbered path of steps and a
 * card for the top of a screen. All of them take a `StateView`, whose tone is looked up in one
 * table for the tag's type and, in `iconOf`, for the default icon. The row and the card reuse
 * `StateTag`, while the path draws its own tags without an icon, because its circles already show
 * a check mark or a number. Nothing here keeps state, so a change shows as soon as the caller
 * passes new props.
 */
import { Text, View } from 'react-native';
import { useLiveRegion } from '@/design-system/accessibility';
import { Card } from '@/design-system/components/card/Card';
import { Icon } from '@/design-system/components/icon/Icon';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import { LineBody } from '@/design-system/components/line/LineBody';
import { Tag } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { Message } from '../pages/Message';
import type { StateView } from './states';

/**
 * Needs an entry for every tone of `StateView`, since the lookups below have no fallback. `as
 * const` keeps the values as literal types instead of widening them to `string`.
 */
const LOOKS = {
  waiting: { type: 'status', iconName: 'ui-clock' },
  'to do': { type: 'highlight', iconName: 'ui-information' },
  returned: { type: 'critical', iconName: 'ui-warning' },
  approved: { type: 'success', iconName: 'check' },
  done: { type: 'success', iconName: 'check' },
  ended: { type: 'archived', iconName: 'ui-close' },
} as const;

/**
 * The state's own icon wins. For example, a `waiting` state without an icon gets "ui-clock", and
 * one with `icon: 'check'` gets "check", but both keep the tag type "status".
 */
export const iconOf = ({ icon, tone }: StateView) => icon ?? LOOKS[tone].iconName;

export const StateTag = ({ state }: { state: StateView }) => (
  <Tag light label={state.label} type={LOOKS[state.tone].type} iconName={iconOf(state)} style={{ alignSelf: 'flex-start' }} />
);

interface RowProps {
  title: string;
  description?: string;
  state: StateView;
  /**
   * Without it, `ProposalRow` hides the chevron and `ProposalSteps` its arrow, so that a row
   * doesn't look as if it could be opened.
   */
  onPress?(): void;
}

export const ProposalRow = ({ title, description, state, onPress }: RowProps) => (
  <ContainerLine onPress={onPress}>
    <LineBody chevron={onPress !== undefined} label={title} description={description}>
      <View style={{ marginTop: 8 }}>
        <StateTag state={state} />
      </View>
    </LineBody>
  </ContainerLine>
);

/** The way to a contract or an account. Of the steps ahead, only the next one that the customer can take stands out. */
export function ProposalSteps({ steps, next }: { steps: RowProps[]; next?: RowProps }) {
  // Called before the early return below, because hooks must run in the same order on every
  // render.
  const styles = useStyles(ProposalStepsStyles);
  if (steps.length === 0) return <Message iconName="ui-clock" title="Ainda não há etapas para acompanhar" />;
  return (
    <Card contentStyle={styles.card}>
      {steps.map((step, place) => {
        const { title, description, state, onPress } = step;
        const isDone = state.tone === 'done';
        // Compares identity, so `next` must be the very object from `steps`. If it is undefined,
        // no step is highlighted.
        const isNext = step === next;
        // A step with the tone "to do" gets a tag only if it is the next one, and its label is
        // then replaced. With the tones done, to do (next), returned, to do, the tags are the
        // first step's own label, "Próximo passo", the third step's own label, and none, because
        // `tag` is then false.
        const tag = state.tone !== 'to do' ? state : isNext && { ...state, label: 'Próximo passo' };
        // The title is the key, so titles must be unique within one path. The number in the circle
        // comes from the position instead: the step at `place` 0 shows 1.
        return (
          <ContainerLine key={title} verticalSpacing="regular" onPress={onPress}>
            <View aria-hidden style={styles.place}>
              <View style={[styles.circle, isDone && styles.done, isNext && styles.next]}>
                {isDone ? (
                  <Icon name="check" size="small" color={styles.white} />
                ) : (
                  <Text maxFontSizeMultiplier={1.2} style={[styles.number, isNext && styles.nextNumber]}>
                    {place + 1}
                  </Text>
                )}
              </View>
              {place < steps.length - 1 && <View style={[styles.line, isDone && styles.done]} />}
            </View>
            <View style={styles.texts}>
              <Title size="xSmall" accessibilityRole="text">
                {title}
              </Title>
              <Caption soft>{description}</Caption>
              {tag && <Tag light label={tag.label} type={LOOKS[tag.tone].type} iconName="" style={styles.tag} />}
            </View>
            {onPress && <Icon name="ui-chevron-small-right" color={styles.soft} />}
          </ContainerLine>
        );
      })}
    </Card>
  );
}

/** The top of a proposal's screen. The state's action belongs in the screen's footer. `reason` is the bank's text. */
export const ProposalStateCard = ({ state, reason }: { state: StateView; reason?: string }) => (
  <Card>
    <View {...useLiveRegion([state.label, reason, state.text].filter(Boolean).join('. '))} style={{ gap: 12 }}>
      <StateTag state={state} />
      {reason ? <Paragraph>{reason}</Paragraph> : null}
      {state.text ? <Paragraph>{state.text}</Paragraph> : null}
    </View>
  </Card>
);

/**
 * The measures of the circle and the line depend on each other. The circle is 28 high, so the line
 * starts 4 below it at 32, and its `left` of 13 puts it near the middle of the column, which is 28
 * wide. `done` colours both the circle and the line below it, so it has to come after their base
 * styles in the arrays. `soft` and `white` are plain colours for the icons, not styles.
 */
const ProposalStepsStyles = createStyles((tokens) => ({
  card: { paddingVertical: tokens.SizeSpaceXsmall },
  place: { width: 28, marginRight: tokens.SizeSpaceSemiregular },
  circle: {
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: tokens.SizeBorderWidthRegular,
    borderColor: tokens.ColorIconDisabled,
  },
  done: { borderWidth: 0, backgroundColor: tokens.ColorIconSuccess },
  next: { borderWidth: 0, backgroundColor: tokens.ColorBackgroundEmphasisDefault },
  // To the next step's circle, through the space between the rows.
  line: {
    position: 'absolute',
    top: 32,
    bottom: -28,
    left: 13,
    width: tokens.SizeBorderWidthLarge,
    backgroundColor: tokens.ColorBorderDefault,
  },
  number: { ...textStyle(14, '600'), color: tokens.ColorTextSoft },
  nextNumber: { color: tokens.ColorTextDefault },
  texts: { flex: 1, gap: tokens.SizeSpaceTiny },
  tag: { marginTop: tokens.SizeSpaceSmall },
  soft: tokens.ColorTextSoft,
  white: tokens.ColorTextOnHighlight,
}));
