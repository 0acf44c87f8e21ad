import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import { goOn, type PayeeParams } from '../payment/payee/goOn';
import { createTabs, type TabProps } from './tabs';

/** Tabs with the different ways to choose a recipient. Each loads when it is first opened. */
function PayeeTabs({ navigation, params, onPixKeySelected }: Pick<TabProps, 'navigation' | 'params' | 'onPixKeySelected'>) {
  const [tabs] = useState(() => createTabs(params));
  const [index, setIndex] = useState(() => Math.max(0, params.name ? tabs.findIndex(({ key }) => key === 'contacts') : 0));
  useEffect(() => {
    if (params.tab === 'key') setIndex(0);
  }, [params]);
  return (
    <KovTabView
      navigationState={{ index, routes: tabs.map(({ key, title }) => ({ key, title })) }}
      onIndexChange={setIndex}
      renderScene={({ index: shown }) => {
        const { Content } = tabs[shown];
        return (
          <Content
            isOpen={shown === index}
            navigation={navigation}
            params={params}
            safeMode={params.safeMode}
            onPayment={(draft) => goOn(draft, navigation, params)}
            onPixKeySelected={onPixKeySelected}
            goToKey={() => setIndex(0)}
          />
        );
      }}
    />
  );
}

interface Props extends ScreenProps<PayeeParams> {
  /** With both, only the tabs are drawn, for use inside another screen. */
  hideNavigationHeader?: boolean;
  hideTitleHeader?: boolean;
  /** For screens that only need a key and not a payment. */
  onPixKeySelected?(key: string): void;
}

const NONE: PayeeParams = {};

/** First screen of a payment: who receives it? */
export default function PixPaymentCentral({ navigation, route, hideNavigationHeader, hideTitleHeader, onPixKeySelected }: Props) {
  const tabs = <PayeeTabs navigation={navigation} params={route.params ?? NONE} onPixKeySelected={onPixKeySelected} />;
  if (hideNavigationHeader && hideTitleHeader) return tabs;
  return <ListScreen header="Transferir">{tabs}</ListScreen>;
}
