/*
 * Draws a single step of the `Stepper`, which computes all the flags and passes them in; nothing
 * is stored here. The compact form is a segment of a bar, the other a circle with a number or a
 * tick. Without `onPress` the step is only a drawing, with no spoken name or selected state of its
 * own.
 */
import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { Icon } from '../icon/Icon';
import { Caption } from '../text/Caption';

/**
 * Active and reached are independent: with step 3 reached and step 1 tapped, step 1 is active
 * while 1 to 3 are reached and 1 and 2 are done.
 */
interface Props {
  number: number;
  title: string;
  compact?: boolean;
  isFirst: boolean;
  isActive: boolean;
  isReached: boolean;
  isDone: boolean;
  onPress?(): void;
}

/**
 * The active styles come after the reached ones wherever both apply, so an active bar keeps the
 * highlight colour and only grows from 4 to 6.
 */
const StepMarkStyles = createStyles((tokens) => ({
  segment: { flex: 1, justifyContent: 'center' },
  pressable: { minHeight: 44 },
  bar: { height: 4, borderRadius: 2, backgroundColor: tokens.ColorSpecificOverlay },
  reachedBar: { backgroundColor: tokens.ColorIconHighlight },
  activeBar: { height: 6, borderRadius: 3 },
  line: { flex: 1, height: tokens.SizeBorderWidthLarge, backgroundColor: tokens.ColorSpecificOverlay },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 32,
    height: 32,
    borderWidth: tokens.SizeBorderWidthLarge,
    borderColor: tokens.ColorBorderPrimary,
    borderRadius: 16,
  },
  reachedCircle: { borderColor: tokens.ColorIconHighlight },
  activeCircle: { backgroundColor: tokens.ColorIconHighlight },
  color: tokens.ColorTextSoft,
  reachedColor: tokens.ColorTextHighlight,
  activeColor: tokens.ColorTextOnHighlight,
}));

/** One step: a part of a bar, or a circle with a connecting line. */
export function StepMark({ number, title, compact, isFirst, isActive, isReached, isDone, onPress }: Props) {
  const styles = useStyles(StepMarkStyles);
  // Undefined without `onPress`, and spreading undefined adds no props.
  const spoken = onPress && { accessibilityLabel: `Etapa ${number}: ${title}`, accessibilityState: { selected: isActive } };
  if (compact) {
    return (
      <PressArea {...spoken} feedback="opacity" onPress={onPress} style={[styles.segment, onPress && styles.pressable]}>
        <View style={[styles.bar, isReached && styles.reachedBar, isActive && styles.activeBar]} />
      </PressArea>
    );
  }
  // Active is tested first because an active circle is filled and needs the colour meant for text
  // on the highlight.
  const color = isActive ? styles.activeColor : isReached ? styles.reachedColor : styles.color;
  // Each step but the first draws the line at its left, so four steps get three lines, and a line
  // is highlighted once the step at its right is reached. The `hitSlop` of 6 on each side makes
  // the circle of 32 a touch area of 44.
  return (
    <>
      {!isFirst && <View style={[styles.line, isReached && styles.reachedBar]} />}
      <PressArea
        {...spoken}
        feedback="opacity"
        hitSlop={6}
        onPress={onPress}
        style={[styles.circle, isReached && styles.reachedCircle, isActive && styles.activeCircle]}
      >
        {isDone ? <Icon name="check" size="small" color={color} /> : <Caption color={color}>{number}</Caption>}
      </PressArea>
    </>
  );
}
