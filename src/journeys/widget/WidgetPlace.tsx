/*
 * Connects a widget's definition with its query and draws its header and content in one block. The
 * caller runs `useWidgetData` and passes the result in, so it can decide when loading starts and
 * can use the query itself.
 */
import { Fragment, type ReactNode, type Ref } from 'react';
import { View as Block, type LayoutChangeEvent } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { type Answered, useAnswer } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import type { Widget } from './defineWidget';
import { WidgetContent } from './WidgetContent';
import { WidgetHeader } from './WidgetHeader';

/**
 * Gives null instead of undefined, which `WidgetContent` would take for data that hasn't arrived.
 */
const nothing = async () => null;

export const useWidgetData = ({ load = nothing }: Widget, isTurn = true) => useAnswer(load, undefined, { enabled: isTurn });

interface Props {
  widget: Widget;
  query: Answered<any>;
  navigation: Navigation;
  onLayout?(event: LayoutChangeEvent): void;
  ref?: Ref<Block>;
  /** The placeholder while the data is loading. */
  shape?: ReactNode;
}

/** Draws a widget on a page. Empty widgets take no space. */
export function WidgetPlace({ widget, query, navigation, onLayout, shape, ref }: Props) {
  // `view` is renamed because JSX treats lowercase tags as built-in elements. React Native's own
  // `View` is therefore imported as `Block`.
  const { title, description, actions, isEmpty, isRow, view: View } = widget;
  // Emptiness can only be judged once there is data. Until then the placeholder is shown, so an
  // empty widget disappears after loading.
  if (query.data !== undefined && isEmpty?.(query.data)) return null;
  // A row brings its own cards, so a `Fragment` avoids putting them inside another one.
  const Frame = isRow ? Fragment : Card;
  return (
    <Block ref={ref} testID={widget.testID} style={block} onLayout={onLayout}>
      <Frame>
        <WidgetHeader
          title={title}
          description={description}
          actions={typeof actions === 'function' ? actions(query.data) : actions}
          navigation={navigation}
        />
        <WidgetContent query={query} shape={shape}>
          {(data) => <View data={data} navigation={navigation} />}
        </WidgetContent>
      </Frame>
    </Block>
  );
}

const block = { gap: 12 };
