/*
 * Draws a title that can be pressed to show or hide the content below it. Whether it is open comes
 * from useValue, which combines the caller's `expanded` with a state of its own that starts
 * closed. A press goes through `toggle`, which sets the new state and then reports it.
 */
import { View } from 'react-native';
import { a11y, type Box } from '../../box';
import { useValue } from '../../form';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { Icon } from '../icon/Icon';
import { Label } from '../text/Label';
import { LineStyles } from './line-styles';

export interface AccordionPropsType extends Box {
  title: string;
  /** Draws the title like the labels of other facts. */
  isFact?: boolean;
  /** Leave it out if the accordion should open and close by itself. */
  expanded?: boolean;
  /**
   * Gets the state after the press: true when the accordion opens.
   */
  onToggle?(expanded: boolean): void;
}

/**
 * `iconColor` is a plain colour for Icon, not a style for a view.
 */
export const AccordionStyles = createStyles((tokens) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingVertical: tokens.SizeSpaceSemiregular,
    gap: tokens.SizeSpaceSmall,
  },
  title: { flex: 1 },
  content: { paddingBottom: tokens.SizeSpaceRegular },
  iconColor: tokens.ColorIconSoft,
}));
export type AccordionStylesType = ReturnType<typeof AccordionStyles>;

export function Accordion({ title, isFact, expanded, onToggle, style, children, ...props }: AccordionPropsType) {
  const styles = useStyles(AccordionStyles);
  // Gives the title of a fact the same `detail` style that LineBody uses for its labels.
  const line = useStyles(LineStyles);
  const [isOpen, setIsOpen] = useValue(expanded, false);

  // Both calls use the isOpen of this render, so the caller hears the same value that was set.
  function toggle() {
    setIsOpen(!isOpen);
    onToggle?.(!isOpen);
  }
  // Closed content isn't rendered at all, so children lose their own state when the accordion
  // closes. The header carries the expanded state, so that screen readers announce it with the
  // title.
  return (
    <View {...a11y(props)} style={style}>
      <PressArea accessibilityLabel={title} accessibilityState={{ expanded: isOpen }} onPress={toggle} style={styles.header}>
        <Label style={[styles.title, isFact && line.detail]}>{title}</Label>
        <Icon name={isOpen ? 'ui-chevron-small-up' : 'ui-chevron-small-down'} color={styles.iconColor} />
      </PressArea>
      {isOpen && <View style={styles.content}>{children}</View>}
    </View>
  );
}
