import { useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { useBack } from '@/journeys/flow/useBack';
import { backFromChange, type Origin } from './back';
import type { Phone, Plan } from './operations';
import { PlanChoice } from './PlanChoice';
import { PlanPage } from './PlanPage';

type Props = ScreenProps<{ telephone: Phone; notificationPlanName?: string; screen?: Origin }>;

export default function ChangePlans({ navigation, route }: Props) {
  const { telephone, notificationPlanName, screen } = route.params;
  useBack(navigation, () => backFromChange(screen, telephone, navigation));

  const [plan, setPlan] = useState<Plan>();

  function confirm() {
    if (!plan) return;
    AnalyticsCentral.getInstance().sendPiwikEvent(
      'CHANGE_PLANS',
      'Confirmar Ativação de Notificações',
      'ActivateNotificationsConfirm',
    );
    navigation.navigate('ChangePlansConfirm', { params: { ...plan, ...telephone }, screen });
  }

  const next = <Button label="Continuar" width="auto" disabled={!plan} onPress={confirm} />;
  return (
    <PlanPage
      footer={next}
      title="Para qual plano você quer mudar?"
      text={notificationPlanName && `Hoje você tem o ${notificationPlanName}.`}
    >
      <PlanChoice disabled={KovUser.isPJ() ? notificationPlanName : undefined} chosen={plan} onChoose={setPlan} />
    </PlanPage>
  );
}
