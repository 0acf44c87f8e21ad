import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { showToast } from '@/design-system/components/overlay/showToast';
import { sign } from '@/journeys/order/sign';
import { mayPay } from '../shared/mayPay';
import { removeRule, type SchedulingRule, saveRule } from './operations';

function showRules(message: string, navigation: Navigation) {
  KovNavigation.reset(1, [routeTo('InitialScreen'), routeTo('SchedulingList')], navigation);
  showToast({ message });
}

export async function keepRule(rule: SchedulingRule, navigation: Navigation) {
  if (!(await mayPay(navigation))) return;
  const title = `Agendar os boletos de ${rule.beneficiary.name}`;
  const done = await sign({ title, checksDevice: false, send: (password) => saveRule(rule, password) });
  if (!done) return;
  showRules('Agendamento automático salvo', navigation);
}

export async function dropRule({ id, beneficiary }: SchedulingRule, navigation: Navigation) {
  const done = await sign({
    title: `Parar de agendar os boletos de ${beneficiary.name}`,
    text: 'Confira nos lançamentos futuros os que já estão agendados.',
    send: (password) => removeRule({ id }, password),
  });
  if (done) showRules('Agendamento automático excluído', navigation);
}
