import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { Fragment, type ReactNode, type Ref } from 'react';
import { View as Block, type LayoutChangeEvent } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { queryClient, TELLS_MONEY } from '@/core/query';
import { Card } from '@/design-system/components/card/Card';
import type { Widget } from './defineWidget';
import { WidgetContent } from './WidgetContent';
import { WidgetHeader } from './WidgetHeader';

/** Loads a widget's data. The first part of the query key is the page's name. */
export const useWidgetData = (page: string, { id, load }: Widget, isTurn: boolean) =>
  useQuery(
    // A query must not return undefined, even if there is nothing to load.
    { queryKey: [page, id], queryFn: async () => (await load?.()) ?? null, enabled: isTurn, meta: TELLS_MONEY },
    queryClient,
  );

interface Props {
  widget: Widget;
  query: UseQueryResult<any>;
  navigation: Navigation;
  onLayout?(event: LayoutChangeEvent): void;
  ref?: Ref<Block>;
  /** The placeholder while the data is loading. */
  shape?: ReactNode;
}

/** Draws a widget on a page. Empty widgets take no space. */
export function WidgetPlace({ widget, query, navigation, onLayout, shape, ref }: Props) {
  const { title, description, actions, isEmpty, isRow, view: View } = widget;
  if (query.data !== undefined && isEmpty?.(query.data)) return null;
  const Frame = isRow ? Fragment : Card;
  return (
    <Block ref={ref} testID={widget.testID} style={block} onLayout={onLayout}>
      <Frame>
        {title && (
          <WidgetHeader
            title={title}
            description={description}
            actions={typeof actions === 'function' ? actions(query.data) : actions}
            navigation={navigation}
          />
        )}
        <WidgetContent query={query} shape={shape}>
          {(data) => <View data={data} navigation={navigation} />}
        </WidgetContent>
      </Frame>
    </Block>
  );
}

const block = { gap: 12 };
