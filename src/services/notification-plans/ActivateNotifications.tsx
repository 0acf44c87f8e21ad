/*
 * Collects a phone number and a plan for SMS notices, then hands both to the confirmation screen.
 * The plans and the chosen one come from usePlans, whose result feeds both the list and the
 * Continuar button. The number is checked when that button is pressed, not while typing.
 */
import { useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { TextField } from '@/design-system/components/field/TextField';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import type { Origin } from './back';
import type { Plan } from './operations';
import { PlanChoice, usePlans } from './PlanChoice';
import { PlanPage } from './PlanPage';
import { readPhone } from './phone';

type Props = ScreenProps<{ params?: { haveMoreThanOnePhoneNumber?: boolean }; screen?: Origin }>;

export default function ActivateNotifications({ navigation, route }: Props) {
  const { params, screen = 'HomeTabContainer' } = route.params;
  const [typed, setTyped] = useState('');
  const [error, setError] = useState<string>();
  const plans = usePlans();

  function confirm(plan: Plan) {
    // Spaces are removed first, so "61 99999 0000" is read as "61999990000". If readPhone gives
    // nothing, the error appears and the customer stays here.
    const phone = readPhone(typed.replace(/\s/g, ''));
    setError(phone ? undefined : 'Informe um telefone com DDD.');
    if (!phone) return;
    AnalyticsCentral.getInstance().sendPiwikEvent(
      'CHOOSE_PLANS',
      'Confirmar Ativação de Notificações',
      'ActivateNotificationsConfirm',
    );
    // The plan's fields lie at the top level with the phone nested beside them, the shape that
    // ActivateNotificationsConfirm expects.
    navigation.navigate('ActivateNotificationsConfirm', { params: { ...plan, phone }, screen });
  }

  return (
    <PlanPage
      footer={<ChoiceButton label="Continuar" chosen={plans.plan} onPress={confirm} />}
      title={params?.haveMoreThanOnePhoneNumber ? 'Avisos em outro telefone' : 'Saiba na hora o que acontece na conta'}
      text="Receba por SMS as compras, saques e transferências, mesmo sem internet."
    >
      <TextField
        name="phone"
        label="Celular com DDD"
        type="phone"
        value={typed}
        onChangeText={(text) => {
          setTyped(text);
          // The message disappears at the first edit, and the new text is checked at the next
          // press.
          setError(undefined);
        }}
        error={error}
      />
      <PlanChoice {...plans} />
    </PlanPage>
  );
}
