import { mayNotify } from '@/base';
import type { Navigation } from '@/core/navigation';
import { optional } from '@/core/query';
import { Money } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import type { Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { announceChange, type Origin } from './back';
import type { Phone, Plan, PlanOrder } from './operations';
import { PlanPage } from './PlanPage';
import { writePhone } from './phone';
import { loadPhonePlan } from './phone-plan';

interface Props {
  navigation: Navigation;
  title: string;
  /** "Ativar plano" */
  action: string;
  plan: Plan;
  phone: Phone;
  /** The screen from which the customer continues to choose the messages. */
  origin: Origin;
  send(order: PlanOrder, password: string): Promise<unknown>;
}

/** Summary of a plan with its price, before signing. */
export function PlanConfirmation({ navigation, title, action, plan, phone, origin, send }: Props) {
  const { DDD, number, codigoOperadorTelefonia, codigoTipoPessoa } = phone;
  const order = { DDD, number, codigoOperadorTelefonia, codigoTipoPessoa, idPlano: plan.id };

  async function confirm() {
    // The price may come with words, such as "R$ 5,90 por mês".
    const [price] = /[\d.]+,\d\d/.exec(plan.value) ?? [];
    const title: Movement = { does: 'hire', amount: Money.cents(price), payee: writePhone(phone) };
    const done = await sign({
      // The bank doesn't begin a free plan twice.
      ...(price ? { title } : { title: `Contratar ${plan.title}`, repeatable: true }),
      text: [plan.title, plan.paymentPeriodicity.toLowerCase()].filter(Boolean).join(', '),
      send: async (password): Promise<object> => (await send(order, password)) ?? {},
      async lookUp() {
        const present = await loadPhonePlan(phone);
        return present.idPlano === plan.id ? present : undefined;
      },
    });
    if (!done) return;
    announceChange(phone);
    showToast({ message: `${plan.title} ativado` });
    navigation.navigate('PersonalizeServices', { phone, screen: origin });
    // Last, because the plan is active, whatever the customer or the phone answers here, if at all.
    await optional(mayNotify());
  }

  return (
    <PlanPage title={title} footer={<Button label={action} onPress={() => void confirm()} />}>
      <Details
        details={[
          { label: 'Plano', value: plan.title },
          { label: 'Telefone', value: writePhone(phone) },
          { label: 'Valor', value: plan.value },
          ...fact('Primeira cobrança', plan.firstPayment),
          ...fact('Cobrança', plan.paymentPeriodicity),
        ]}
      />
      <Note>{plan.description}</Note>
    </PlanPage>
  );
}
