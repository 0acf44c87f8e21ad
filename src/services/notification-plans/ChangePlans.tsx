import { AnalyticsCentral } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { useBack } from '@/journeys/flow/useBack';
import { backFromChange, type Origin } from './back';
import type { Phone, Plan } from './operations';
import { PlanChoice } from './PlanChoice';
import { PlanPage } from './PlanPage';

interface Props {
  navigation: Navigation;
  route: { params: { telephone: Phone; notificationPlanName?: string; screen?: Origin } };
}

export default function ChangePlans({ navigation, route }: Props) {
  const { telephone, notificationPlanName, screen } = route.params;
  useBack(navigation, () => backFromChange(screen, telephone, navigation));

  function confirm(plan: Plan) {
    AnalyticsCentral.getInstance().sendPiwikEvent(
      'CHANGE_PLANS',
      'Confirmar Ativação de Notificações',
      'ActivateNotificationsConfirm',
    );
    navigation.navigate('ChangePlansConfirm', { params: { ...plan, ...telephone }, screen });
  }

  return (
    <PlanPage title="Para qual plano você quer mudar?" text={notificationPlanName && `Hoje você tem o ${notificationPlanName}.`}>
      <PlanChoice disabled={KovUser.isPJ() ? notificationPlanName : undefined} onConfirm={confirm} />
    </PlanPage>
  );
}
