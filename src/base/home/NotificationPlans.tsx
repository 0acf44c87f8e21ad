import { useEffect } from 'react';
import { NotificationsCentralService } from '@/base/messages';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { LoadingScreen } from '@/journeys/pages/LoadingScreen';
import { orNone } from '@/journeys/task/orNone';
import { nextScreen } from './notification-plans';

/** Customers with more phones than this have to choose one. */
const LIMIT = 1;

/** The phones that already get notifications. If there are none, the bank may refuse the list. */
async function loadPhones() {
  const found = NotificationsCentralService.executeGetPhoneNumbers({});
  return (await orNone(found, () => undefined))?.listaTelefone ?? [];
}

/** Leads to the paid SMS notifications. It is replaced by their bundle as soon as the phones have been loaded. */
export default function NotificationPlans({ navigation }: ScreenProps) {
  const query = useAnswer(loadPhones);
  const known = query.data;
  useEffect(() => {
    if (!known) return;
    navigation.goBack();
    void nextScreen(navigation.navigate, LIMIT, known);
  }, [known, navigation]);
  return <LoadingScreen query={query} title="Avisos por SMS" />;
}
