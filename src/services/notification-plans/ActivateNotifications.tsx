import { useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import type { Origin } from './back';
import type { Plan } from './operations';
import { PlanChoice } from './PlanChoice';
import { PlanPage } from './PlanPage';
import { readPhone } from './phone';

type Props = ScreenProps<{ params?: { haveMoreThanOnePhoneNumber?: boolean }; screen?: Origin }>;

export default function ActivateNotifications({ navigation, route }: Props) {
  const { params, screen = 'HomeTabContainer' } = route.params;
  const [typed, setTyped] = useState('');
  const [error, setError] = useState<string>();

  const [plan, setPlan] = useState<Plan>();

  function confirm() {
    if (!plan) return;
    const phone = readPhone(typed.replace(/\s/g, ''));
    setError(phone ? undefined : 'Informe um telefone com DDD.');
    if (!phone) return;
    AnalyticsCentral.getInstance().sendPiwikEvent(
      'CHOOSE_PLANS',
      'Confirmar Ativação de Notificações',
      'ActivateNotificationsConfirm',
    );
    navigation.navigate('ActivateNotificationsConfirm', { params: { ...plan, phone }, screen });
  }

  const next = <Button label="Continuar" width="auto" disabled={!plan} onPress={confirm} />;
  return (
    <PlanPage
      footer={next}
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
          setError(undefined);
        }}
        error={error}
      />
      <PlanChoice chosen={plan} onChoose={setPlan} />
    </PlanPage>
  );
}
