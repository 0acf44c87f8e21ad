/*
 * Lets the customer pick another plan for a phone and forwards the choice, the phone and the
 * origin to ChangePlansConfirm. Going back is handled by backFromChange, which needs the origin to
 * pick the destination.
 */
import { AnalyticsCentral } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useBack } from '@/journeys/flow/useBack';
import { backFromChange, type Origin } from './back';
import type { Phone, Plan } from './operations';
import { PlanChoice, usePlans } from './PlanChoice';
import { PlanPage } from './PlanPage';

type Props = ScreenProps<{ telephone: Phone; notificationPlanName?: string; screen?: Origin }>;

export default function ChangePlans({ navigation, route }: Props) {
  const { telephone, notificationPlanName, screen } = route.params;
  useBack(() => backFromChange(screen, telephone, navigation));

  const plans = usePlans();

  function confirm(plan: Plan) {
    AnalyticsCentral.getInstance().sendPiwikEvent(
      'CHANGE_PLANS',
      'Confirmar Ativação de Notificações',
      'ActivateNotificationsConfirm',
    );
    // Plan and phone are merged into one flat object. Their types share no field names, so neither
    // overwrites the other.
    navigation.navigate('ChangePlansConfirm', { params: { ...plan, ...telephone }, screen });
  }

  // For companies the current plan is disabled in the list; other customers can select every plan.
  return (
    <PlanPage
      footer={<ChoiceButton label="Continuar" chosen={plans.plan} onPress={confirm} />}
      title="Para qual plano você quer mudar?"
      text={notificationPlanName && `Hoje você tem o ${notificationPlanName}.`}
    >
      <PlanChoice {...plans} disabled={KovUser.isPJ() ? notificationPlanName : undefined} />
    </PlanPage>
  );
}
