import { useEffect } from 'react';
import { NotificationsCentralService } from '@/base/messages';
import type { Navigation, ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Loaded } from '@/journeys/pages/Loaded';
import { nextScreen } from './notification-plans';

/** Customers with more phones than this have to choose one. */
const LIMIT = 1;

/** The phones that already get notifications. */
const loadPhones = async () => (await NotificationsCentralService.executeGetPhoneNumbers({})).listaTelefone ?? [];

function goOn(navigation: Navigation, phones: object[]) {
  navigation.goBack();
  void nextScreen(navigation.navigate, LIMIT, phones);
}

/** Leads to the paid SMS notifications. It is replaced by their bundle as soon as the phones have been loaded. */
export default function NotificationPlans({ navigation }: ScreenProps) {
  const query = useAnswer(loadPhones);
  const { data: phones } = query;
  useEffect(() => {
    if (phones) goOn(navigation, phones);
  }, [phones, navigation]);
  const plans = { label: 'Ver planos', onPress: () => goOn(navigation, []) };
  return (
    <ScreenContainer header="Avisos por SMS">
      <Loaded query={query} empty={{ title: 'Nenhum telefone recebe avisos', action: plans }}>
        {() => null}
      </Loaded>
    </ScreenContainer>
  );
}
