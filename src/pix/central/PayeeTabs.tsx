/*
 * Shows the ways to choose a recipient as tabs and gives each the same parameters and callbacks. A
 * payment from any tab goes through `goOn`, which decides on the next step.
 */
import { useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import { goOn, type PayeeParams } from '../payment/payee/goOn';
import { createTabs } from './tabs';

interface Props {
  navigation: Navigation;
  params: PayeeParams;
  onPixKeySelected?(key: string): void;
}

/** Tabs with the different ways to choose a recipient. Each loads when it is first opened. */
export function PayeeTabs({ navigation, params, onPixKeySelected }: Props) {
  // The tabs are created once, so their positions stay valid for `index`.
  const [tabs] = useState(() => createTabs(params));
  // A given name opens the contacts. If there is no such tab, `findIndex` returns -1, which
  // becomes 0.
  const [index, setIndex] = useState(() => Math.max(0, params.name ? tabs.findIndex(({ key }) => key === 'contacts') : 0));
  // This depends on the whole object, so that a new navigation with `tab: 'key'` works again after
  // the customer has changed tabs. `params` must therefore keep its identity between renders.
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
