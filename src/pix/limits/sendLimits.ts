/*
 * Turns changed limits into one signed request. The changes are flattened into cells, which serve
 * the checks and the text that the customer signs, while the changes object itself goes to the
 * bank. Nothing to send, a device that may not change limits, or a customer who declines ends the
 * work before signing. After signing, the result takes the place of the current screen.
 */
import type { Navigation } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ask } from '@/journeys/asking/ask';
import { sign } from '@/journeys/order/sign';
import { deviceMayChange } from './deviceMayChange';
import { cellsOf, isRaise, KINDS } from './limits';
import { type ByKind, type Limits, LimitsPixService } from './operations';
import { PixLimitsTexts as texts } from './texts';

const agreesToConfirmElsewhere = () =>
  ask({
    lead: texts.leadBottomSheet,
    title: texts.titleBottomSheet,
    text: texts.descriptionBottomSheet,
    yes: texts.primaryButtonTitleBottomSheet,
    no: 'Voltar',
  });

/** Signs and sends the changes, and opens the result. */
export async function sendLimits(changes: ByKind<Limits>, navigation: Navigation) {
  const cells = KINDS.flatMap(({ name }) => cellsOf(changes[name]));
  if (cells.length === 0) return void showToast({ message: 'Altere pelo menos um limite para continuar.' });
  if (!(await deviceMayChange(navigation))) return;
  // A change that just lowers limits skips this question and goes straight to signing.
  if (cells.some(isRaise) && !(await agreesToConfirmElsewhere())) return;

  const done = await sign({
    title: 'Alterar limites',
    text: cells.map(({ label, wanted }) => `${label}: ${writeMoney(wanted)}`).join('\n'),
    send: (password) => LimitsPixService.changePixLimits(changes, password),
    repeatable: true,
  });
  if (!done) return;
  // The bank's answer is spread last, so its fields win over requested ones with the same name.
  const results = KINDS.map(({ name }) => [name, { ...changes[name], ...done.answer[name] }]);
  navigation.replace('PixLimitsRequestResult', Object.fromEntries(results));
}
