import { type ReactElement, useEffect, useState } from 'react';
import type { AccountRecord } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { type CategoriesMode, PreferencesPersistenceAS as preferences } from '@/core/storage';
import { MessageList } from '../list/MessageList';
import { FadeIn } from '../parts/FadeIn';
import { MessageCategoriesView } from './MessageCategoriesView';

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
