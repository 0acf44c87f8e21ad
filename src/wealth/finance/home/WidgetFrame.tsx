import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { EventBus } from '@/core/events';
import { type Navigation, type ScreenFor, screenRecord } from '@/core/navigation';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import type { Entry } from '@/journeys/entries';
import { WidgetHeader } from '@/journeys/widget/WidgetHeader';
import type { Scope } from '../frame/FinanceScreen';
import type { FinanceProps } from '../shared/leave';
import { financeClick } from '../shared/tracking';

export type WidgetProps = Scope & FinanceProps;

/** An entry that opens another screen of this bundle on top of the finance manager's first screen. */
export const placeEntry = (target: ScreenFor<{ goBack: true }>, label: string, event: string): Entry => ({
  id: target,
  label,
  target: screenRecord(target, { goBack: true }),
  event: () => financeClick(event),
});

interface Props {
  title: string;
  /** The full screen, and the name of its analytics event. */
  more: [screen: ScreenFor<{ goBack: true }>, event: string];
  navigation: Navigation;
  /** The content has its own cards. */
  isBare?: boolean;
  children: ReactNode;
}

export function WidgetFrame({ title, more: [screen, event], navigation, isBare, children }: Props) {
  const header = <WidgetHeader title={title} actions={[placeEntry(screen, 'Ver mais', event)]} navigation={navigation} />;
  return isBare ? (
    <>
      <View style={aboveCards}>{header}</View>
      {children}
    </>
  ) : (
    <Card>
      {header}
      {children}
    </Card>
  );
}

const aboveCards = { marginTop: 8, paddingHorizontal: 4 };

/** Changes made here reach the widgets through the cache. Other bundles publish an event instead. */
export const useUpdateTopic = (topic: string, refetch: () => unknown) =>
  useEffect(() => EventBus.subscribe(topic, 'finance home', () => void refetch()), [topic, refetch]);

export const Nothing = ({ text }: { text: string }) => (
  <Caption soft style={{ marginTop: 12 }}>
    {text}
  </Caption>
);
