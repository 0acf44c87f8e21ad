import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { KovTabView } from '@/ui-kit/basics/KovTabView';
import type { PixDraft } from '../payment/draft';
import { createTabs } from './tabs';

interface Props {
  navigation: Navigation;
  safeMode?: boolean;
  onPayment(draft: PixDraft): void;
}

/** The ways of naming a payee, side by side. Each loads when the customer first comes to it. */
export function PayeeTabs({ safeMode, ...props }: Props) {
  const [tabs] = useState(() => createTabs({ safeMode }));
  const [index, setIndex] = useState(0);
  return (
    <KovTabView
      navigationState={{ index, routes: tabs.map(({ key, title }) => ({ key, title })) }}
      onIndexChange={setIndex}
      renderHeader={tabs.length > 1 ? undefined : () => null}
      renderScene={({ index: shown }) => {
        const { Content } = tabs[shown];
        return <Content {...props} safeMode={safeMode} goToKey={() => setIndex(0)} />;
      }}
    />
  );
}
