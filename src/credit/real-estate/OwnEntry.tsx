import { type ReactNode, useLayoutEffect, useState } from 'react';
import type { Scenes } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { currentLogin } from '@/core/user';
import { useEntry } from './entry';

/**
 * A message or a menu can open this bundle again on top of these screens. When the customer comes back to one of them, the way in which
 * that screen was opened counts again.
 */
export function withOwnEntry<Table extends Scenes>(scenes: Table): Table {
  const kept = Object.entries(scenes).map(([name, scene]) => {
    const screen = (props: { navigation: Navigation }) => (
      <OwnEntry navigation={props.navigation}>
        <scene.screen {...props} />
      </OwnEntry>
    );
    return [name, { ...scene, screen }];
  });
  return Object.fromEntries(kept);
}

function OwnEntry({ navigation, children }: { navigation: Navigation; children: ReactNode }) {
  const [own] = useState(useEntry.getState);
  const [login] = useState(currentLogin);
  // A layout effect, so that the entry is back before the screen loads its data again.
  useLayoutEffect(
    () =>
      navigation.addListener?.('focus', () => {
        if (!login.isOver) useEntry.setState(own);
      }),
    [navigation, own, login],
  );
  return children;
}
