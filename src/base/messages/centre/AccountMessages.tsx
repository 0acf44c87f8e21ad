/*
 * Switches between two views of an account's messages and stores the customer's choice. The mode
 * comes from startMode or, without it, from the preferences, and decides which view is mounted.
 * Both views get the same props and a callback that changes the mode.
 */
import { type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { AccountRecord } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { type CategoriesMode, PreferencesPersistenceAS as preferences } from '@/core/storage';
import { animate } from '@/design-system/motion';
import { MessageList } from '../list/MessageList';
import { MessageCategoriesView } from './MessageCategoriesView';

const DURATION = 500;

/** Fades in its content when one view replaces another. */
function FadeIn({ children }: { children: ReactNode }) {
  // The value is created once per mount and starts at 0. The key on FadeIn forces a new mount when
  // the mode changes; without it the second view would appear without fading.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => animate(opacity, 1, undefined, DURATION), [opacity]);
  return <Animated.View style={{ flex: 1, opacity }}>{children}</Animated.View>;
}

interface Props {
  account: AccountRecord;
  navigation: Navigation;
  header?: ReactElement;
  /** By default the customer's last choice. */
  startMode?: CategoriesMode;
}

/** An account's messages: by category, or all in one list. */
export function AccountMessages({ startMode, ...props }: Props) {
  const [mode, setMode] = useState(startMode);
  useEffect(() => {
    if (!startMode) void preferences.getMessageCategoriesPresentationMode().then(setMode);
  }, [startMode]);

  function changePresentationModeState() {
    const next = mode === 'COLLAPSED' ? 'EXPANDED' : 'COLLAPSED';
    setMode(next);
    void preferences.setMessageCategoriesPresentationMode(next);
  }
  // The stored mode arrives asynchronously. Until then nothing is drawn, so that the wrong view
  // doesn't flash up.
  if (!mode) return null;
  return (
    <FadeIn key={mode}>
      {mode === 'EXPANDED' ? (
        <MessageList {...props} onGroup={changePresentationModeState} />
      ) : (
        <MessageCategoriesView {...props} onUngroup={changePresentationModeState} />
      )}
    </FadeIn>
  );
}
