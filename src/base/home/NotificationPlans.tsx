import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { NotificationsCentralService } from '@/base/messages';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { nextScreen } from './notification-plans';

/** Who has more phones than this chooses one. */
const LIMIT = 1;

const phones = {
  queryKey: ['phones with notices'],
  queryFn: async () => (await NotificationsCentralService.executeGetPhoneNumbers({})).listaTelefone ?? [],
  gcTime: 0,
};

/** The way to the paid notices: it gives way to their bundle as soon as the phones are known. */
export default function NotificationPlans({ navigation }: { navigation: Navigation }) {
  const query = useQuery(phones, queryClient);
  const known = query.data;
  useEffect(() => {
    if (!known) return;
    navigation.goBack();
    void nextScreen(navigation.navigate, LIMIT, known);
  }, [known, navigation]);
  return (
    <ScreenContainer header={<NavbarHeader title="Avisos por SMS" />}>
      <Loaded query={query}>{() => null}</Loaded>
    </ScreenContainer>
  );
}
