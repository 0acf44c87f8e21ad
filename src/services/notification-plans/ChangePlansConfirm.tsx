import type { Navigation } from '@/core/navigation';
import type { Origin } from './back';
import { changePlan, type Phone, type Plan } from './operations';
import { PlanConfirmation } from './PlanConfirmation';

interface Props {
  navigation: Navigation;
  route: { params: { params: Plan & Phone; screen?: Origin } };
}

export default function ChangePlansConfirm({ navigation, route }: Props) {
  const { params, screen } = route.params;
  return (
    <PlanConfirmation
      navigation={navigation}
      title="Confira o novo plano"
      action="Mudar de plano"
      plan={params}
      phone={params}
      // If the customer started from a phone's plan, return there.
      origin={screen === 'PersonalizeNotifications' ? 'ChangePlans' : (screen ?? 'ChangePlans')}
      send={changePlan}
    />
  );
}
