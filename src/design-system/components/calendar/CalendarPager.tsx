/*
 * Draws the header that the day, month and year views share: a title between two arrows. It knows
 * nothing about dates, because the caller supplies the text and the steps. The callbacks that are
 * present decide what can be pressed, and the scrolling list uses the title alone, without arrows.
 */
import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { createTranslationGettersByNamespace } from '../../translations';
import { Icon } from '../icon/Icon';
import { IconButton } from '../press/IconButton';
import { Title } from '../text/Title';

interface Props {
  title: string;
  /** Opens the view with larger steps. */
  onPressTitle?(): void;
  /** Absent at the first or last period that can be chosen. */
  onPrevious?(): void;
  onNext?(): void;
}

const CalendarTitleStyles = createStyles((tokens) => ({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: tokens.SizeSpaceXsmall,
    minHeight: 44,
    paddingHorizontal: tokens.SizeSpaceSmall,
    borderRadius: tokens.SizeBorderRadiusRegular,
  },
}));

/** Tapping it opens larger steps: months instead of days, years instead of months. */
export function CalendarTitle({ title, onPress }: { title: string; onPress?(): void }) {
  const styles = useStyles(CalendarTitleStyles);
  // The press area carries the label, so the text inside has the role `none`. The chevron appears
  // only when a tap has something to open.
  return (
    <PressArea accessibilityLabel={title} onPress={onPress} style={styles.title}>
      <Title size="xSmall" accessibilityRole="none" testID="DYNAMIC_HEADER_TITLE">
        {title}
      </Title>
      {onPress && <Icon name="ui-chevron-small-down" />}
    </PressArea>
  );
}

const CalendarPagerStyles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44, paddingHorizontal: 10 },
}));

/** Title of the visible period, with arrows to the previous and next one. */
export function CalendarPager({ title, onPressTitle, onPrevious, onNext }: Props) {
  const styles = useStyles(CalendarPagerStyles);
  const texts = createTranslationGettersByNamespace('Calendar').a11y.calendar;
  // An arrow without a step is disabled but stays in the row, so the title keeps its place. The
  // debounce time is 0 so that quick taps can go several months back or ahead, and the inner
  // function calls the step without passing on the press event.
  const arrow = (name: string, accessibilityLabel: string, onPress?: () => void) => (
    <IconButton
      iconProps={{ name }}
      accessibilityLabel={accessibilityLabel}
      debounceTime={0}
      disabled={!onPress}
      onPress={() => onPress?.()}
      style={centred}
    />
  );
  return (
    <View style={styles.row}>
      {arrow('ui-chevron-small-left', texts.previous, onPrevious)}
      <CalendarTitle title={title} onPress={onPressTitle} />
      {arrow('ui-chevron-small-right', texts.next, onNext)}
    </View>
  );
}

/**
 * This may stand below the component because it is read only while rendering, when the module has
 * already loaded. `as const` keeps the type 'center' instead of any string.
 */
const centred = { alignSelf: 'center' } as const;
