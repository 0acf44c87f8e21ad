import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { EventBus } from '@/core/events';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { useTokens } from '@/design-system/theme';
import type { Entry } from '@/journeys/entries';
import { WidgetHeader } from '@/journeys/widget/WidgetHeader';
import type { Scope } from '../frame/FinanceScreen';
import type { ScreenProps } from '../shared/leave';
import { financeClick } from '../shared/tracking';

export type WidgetProps = Scope & ScreenProps;

/** An entry that opens one of the bundle's screens above the manager's home. */
export const placeEntry = (target: string, label: string, event: string): Entry => ({
  id: target,
  label,
  target: { type: NavigationTypes.SCREEN, target, params: { goBack: true } },
  event: () => financeClick(event),
});

interface Props {
  title: string;
  /** The whole screen, and what opening it is called in the reports. */
  more: [screen: string, event: string];
  navigation: Navigation;
  /** The content brings its own cards. */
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

/** Our own changes reach a widget through the cache; other bundles ask for its renewal by a topic. */
export const useUpdateTopic = (topic: string, refetch: () => unknown) =>
  useEffect(() => EventBus.subscribe(topic, 'finance home', () => void refetch()), [topic, refetch]);

export const Nothing = ({ text }: { text: string }) => (
  <Caption color={useTokens().ColorTextSoft} style={{ marginTop: 12 }}>
    {text}
  </Caption>
);
