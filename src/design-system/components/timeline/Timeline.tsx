/*
 * Draws a list of events from top to bottom, passing a shared size to each `TimelineItem` and
 * telling the last one to end the line. An empty list is reported to the log and draws an empty
 * container.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { a11y, type Box } from '../../box';
import { throwError } from '../../log';
import { TimelineItem, type TimelineItemPropsType } from './TimelineItem';

export interface TimelinePropsType extends Omit<Box, 'children'> {
  timelineItems: TimelineItemPropsType[];
  size?: TimelineItemPropsType['size'];
}

export function Timeline({ timelineItems, size = 'regular', ...props }: TimelinePropsType) {
  // Untyped callers may pass null or undefined, which counts as empty.
  const items = timelineItems ?? [];
  const isEmpty = items.length === 0;
  // Depends on `isEmpty` and not on the array, so a new empty array at each render isn't reported
  // again.
  useEffect(() => {
    if (isEmpty) throwError({ origin: 'Timeline', description: 'Nenhum item foi informado através da prop "timelineItems".' });
  }, [isEmpty]);
  // `size` stands before the item's props, so an item can set its own; `isLast` stands after them,
  // so position alone decides it.
  return (
    <View {...a11y({ testID: 'TIMELINE_CONTAINER_TEST_ID', ...props })} style={props.style}>
      {items.map((item, index) => (
        <TimelineItem key={item.id ?? index} size={size} {...item} isLast={index === items.length - 1} />
      ))}
    </View>
  );
}
