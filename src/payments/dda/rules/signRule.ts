import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { sign } from '@/journeys/order/sign';
import { mayPay } from '../shared/mayPay';
import { listRules, removeRule, type SchedulingRule, saveRule } from './operations';

function showRules(message: string, navigation: Navigation) {
  KovNavigation.reset(1, [routeTo('InitialScreen'), routeTo('SchedulingList')], navigation);
  showToast({ message });
}

export async function keepRule(rule: SchedulingRule, navigation: Navigation) {
  if (!(await mayPay(navigation))) return;
  const done = await sign({
    title: `Agendar os boletos de ${rule.beneficiary.name}`,
    repeatable: true,
    checksDevice: false,
    send: (password) => saveRule(rule, password),
  });
  if (done) showRules('Agendamento automático salvo', navigation);
}

export async function dropRule({ id, beneficiary }: SchedulingRule, navigation: Navigation) {
  const done = await sign({
    title: `Parar de agendar os boletos de ${beneficiary.name}`,
    text: 'Confira nos lançamentos futuros os que já estão agendados.',
    repeatable: true,
    send: (password) => removeRule({ id }, password),
    lookUp: async () => ((await listRules()).some((rule) => rule.id === id) ? undefined : { id }),
  });
  if (done) showRules('Agendamento automático excluído', navigation);
}
