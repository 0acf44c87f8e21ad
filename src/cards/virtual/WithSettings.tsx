import type { ReactNode } from 'react';
import { KovError } from '@/core/errors';
import { Loaded } from '@/journeys/pages/Loaded';
import { type Card, useCards } from '../store';
import { type Settings, settingsOf } from './virtualCard';

const unknown = new KovError('Não conseguimos carregar o limite e as outras configurações deste cartão.');

/** Content that needs the card's settings. If they aren't known, customers can load them again. */
export function WithSettings({ card, children }: { card: Card; children(settings: Settings): ReactNode }) {
  const { isFetching, reloadError, refetch } = useCards();
  return (
    <Loaded isPart query={{ data: settingsOf(card), error: isFetching ? null : (reloadError ?? unknown), refetch }}>
      {children}
    </Loaded>
  );
}
