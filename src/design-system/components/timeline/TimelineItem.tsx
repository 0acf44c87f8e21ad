/*
 * Draws one event as a row: the vertical line with its dot or icon at the left, the texts at the
 * right. The texts run from the heading, with an optional amount beside it, through content, info
 * and paragraph to a link, and each of these is left out when it isn't given. `Timeline` sets
 * `isLast` and supplies the default size, but the item holds no state and depends on nothing else
 * from it.
 */
import { View } from 'react-native';
import { a11y, type Box } from '../../box';
import { createStyles, useStyles } from '../../theme';
import { LineStyles } from '../line/line-styles';
import { getLineTypeData, getLineTypeStatus, type LineValue } from '../line/line-value';
import { VerticalLine } from '../line/VerticalLine';
import { LinkNavigation, type LinkNavigationPropsType } from '../press/LinkNavigation';
import { Caption } from '../text/Caption';
import { Label } from '../text/Label';
import { Paragraph } from '../text/Paragraph';
import { Title } from '../text/Title';

/**
 * Every part is optional, so an event may be no more than a label.
 */
export interface TimelineItemPropsType extends Omit<Box, 'children'> {
  /**
   * Read by `Timeline` as the React key, so it must be unique within a list. Without it the
   * position is the key, which no longer matches the same event once items are inserted or
   * reordered.
   */
  id?: string;
  label?: string;
  /** Only for events that moved money. */
  value?: LineValue;
  content?: string;
  info?: string;
  paragraph?: string;
  /**
   * Spread after the defaults for icon, alignment and test ID, so it can replace each of them.
   */
  linkNavigationProps?: LinkNavigationPropsType;
  /** Replaces the dot. */
  iconName?: string;
  /**
   * `string & {}` admits any string while editors still suggest the two names. Only 'large' makes
   * a difference; every other value looks like 'regular'.
   */
  size?: 'regular' | 'large' | (string & {});
  /** Leaves out the line to the next event. */
  isLast?: boolean;
}

/**
 * The space between events is the bottom padding of `texts`, inside the item, and `end` removes it
 * after the last one. In the heading, `label` may shrink and `value` may not, so a long label
 * wraps and the amount keeps its width.
 */
export const TimelineItemStyles = createStyles((tokens) => ({
  container: { flexDirection: 'row', width: tokens.WidthBlocked, gap: tokens.SizeSpaceSmall },
  texts: { flex: 1, paddingBottom: tokens.SizeSpaceLarge },
  end: { paddingBottom: 0 },
  heading: { flexDirection: 'row', justifyContent: 'space-between', gap: tokens.SizeSpaceSmall },
  label: { flexShrink: 1, paddingTop: tokens.SizeSpaceTiny },
  value: { flexShrink: 0, paddingTop: tokens.SizeSpaceTiny },
  info: { marginTop: tokens.SizeSpaceXsmall },
  paragraph: { marginTop: tokens.SizeSpaceSmall },
}));
export type TimelineItemStylesType = ReturnType<typeof TimelineItemStyles>;

/** One event of a timeline, with the line to the next one. */
export function TimelineItem(props: TimelineItemPropsType) {
  const { label, value, content, info, paragraph, linkNavigationProps, iconName, size = 'regular', isLast, style } = props;
  const styles = useStyles(TimelineItemStyles);
  // The amount's colours come from the styles of the line components, so both show a status in the
  // same colour.
  const line = useStyles(LineStyles);
  const isLarge = size === 'large';
  // Undefined means that there is no amount to draw. The check below compares with undefined, so
  // an empty string or a zero would still be drawn.
  const amount = getLineTypeData(value);
  // The optional texts use `? : null` and not `&&`, because an empty string would then be left as
  // a bare child of the `View`, which React Native doesn't allow outside a `Text`. The link is an
  // object or undefined, so `&&` is enough there.
  return (
    <View {...a11y({ testID: 'TIMELINE_ITEM_CONTAINER_TEST_ID', ...props })} style={[styles.container, style]}>
      <VerticalLine iconName={iconName} isLast={isLast} testID="TIMELINE_ITEM_VERTICAL_LINE_TEST_ID" />
      <View testID="TIMELINE_ITEM_TEXTS_CONTAINER_TEST_ID" style={[styles.texts, isLast && styles.end]}>
        <View style={styles.heading}>
          {isLarge ? (
            <Title size="small" preventOverflow testID="TIMELINE_ITEM_LABEL_TEST_ID">
              {label}
            </Title>
          ) : (
            <Label testID="TIMELINE_ITEM_LABEL_TEST_ID" style={styles.label}>
              {label}
            </Label>
          )}
          {amount !== undefined && (
            <Label color={line.valueColors[getLineTypeStatus(value)]} style={styles.value}>
              {amount}
            </Label>
          )}
        </View>
        {content ? <Paragraph testID="TIMELINE_ITEM_CONTENT_TEST_ID">{content}</Paragraph> : null}
        {info ? (
          <Caption size={isLarge ? 'regular' : 'small'} soft testID="TIMELINE_ITEM_INFO_TEST_ID" style={styles.info}>
            {info}
          </Caption>
        ) : null}
        {paragraph ? (
          <Paragraph size="small" soft testID="TIMELINE_ITEM_PARAGRAPH_TEST_ID" style={styles.paragraph}>
            {paragraph}
          </Paragraph>
        ) : null}
        {linkNavigationProps && (
          <LinkNavigation
            iconName="ui-chevron-small-right"
            iconAlign="right"
            testID="TIMELINE_ITEM_LINKNAVIGATION_TEST_ID"
            {...linkNavigationProps}
          />
        )}
      </View>
    </View>
  );
}
