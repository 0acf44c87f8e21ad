/*
 * Asks for a last confirmation before a phone's SMS plan ends, and offers two alternatives to
 * cancelling. The cancellation goes through sign, which gets both the request and a way to look up
 * its outcome. Once it is done, the other pages are told and this one shows the result instead of
 * the question.
 */
import { useState } from 'react';
import { executeGetPhoneNumbers } from '@/base';
import type { ScreenProps } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { sign } from '@/journeys/order/sign';
import { CardRows } from '@/journeys/pages/CardRows';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { announceChange, closePlans } from './back';
import { cancellationOf } from './cancellation';
import { executeCancelPlan, type Phone } from './operations';
import { PlanPage } from './PlanPage';
import { writePhone } from './phone';

export default function CancelPlan({ navigation, route }: ScreenProps<{ phone: Phone; notificationPlanName?: string }>) {
  const { phone, notificationPlanName } = route.params;
  const [isCancelled, setCancelled] = useState(false);

  async function cancel() {
    const done = await sign({
      title: `Cancelar ${notificationPlanName ?? 'plano'}`,
      text: `O telefone ${writePhone(phone)} deixa de receber avisos por SMS.`,
      repeatable: true,
      send: (password) => executeCancelPlan(cancellationOf(phone), password),
      // Finds out from the customer's phones whether the cancellation took effect. A phone that is
      // still listed gives undefined; one that is gone gives the cancellation as the result.
      async lookUp() {
        const { listaTelefone = [] } = await executeGetPhoneNumbers({});
        // Both parts must match, because the same number can exist under another area code.
        return listaTelefone.some(({ DDD, number }) => DDD === phone.DDD && number === phone.number)
          ? undefined
          : cancellationOf(phone);
      },
    });
    // Without a result nothing is announced, and the question stays on the screen.
    if (!done) return;
    announceChange(phone);
    setCancelled(true);
  }

  if (isCancelled) {
    return <ResultScreen title="Plano cancelado" text="Os avisos do aplicativo continuam." onClose={closePlans} />;
  }
  // Both alternatives are opened with the origin "CancelPlan". For that origin, going back from
  // them closes the whole flow through closePlans and doesn't return to this question.
  return (
    <PlanPage
      title="Quer mesmo cancelar?"
      text={`O telefone ${writePhone(phone)} deixa de receber avisos por SMS.`}
      footer={<Button label="Cancelar plano" onPress={() => void cancel()} />}
    >
      <CardRows title="Antes de cancelar">
        <NavigationLine
          label="Trocar por outro plano"
          onPress={() => navigation.navigate('ChangePlans', { telephone: phone, notificationPlanName, screen: 'CancelPlan' })}
        />
        <NavigationLine
          label="Escolher o que você recebe"
          onPress={() => navigation.navigate('PersonalizeServices', { phone, screen: 'CancelPlan' })}
        />
      </CardRows>
    </PlanPage>
  );
}
