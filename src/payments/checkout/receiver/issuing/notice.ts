/*
 * Shows a notice before a charge with a single payment goes on, and stores the customer's wish not
 * to see it again. What comes next is passed in as goOn and runs at most once per call.
 */
import { customerText } from '@/core/errors';
import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { OK_I_GOT_IT } from '../shared/words';

const storage = new KovAsyncStorage('CCK');
const key = () => `${KovUser.mci}showsSinglePaymentNotice`;

async function silence(): Promise<boolean> {
  try {
    return await storage.put(key(), false);
  } catch (failure) {
    storage.sendToAnalytics('CCK-Cobrança-setItem', customerText(failure));
    KovAlert.alert('Ocorreu um erro ao salvar, mas você pode tentar novamente.', 'ERROR');
    return false;
  }
}

/** Explains that a charge with a due date can be paid only once. Customers can switch this notice off. */
export async function noticeSinglePayment(hasSlip: boolean, goOn: () => void) {
  // A failed read counts as not switched off, so the notice is then shown.
  if ((await storage.get(key()).catch(() => null)) === 'false') return goOn();
  const hasRead = await ask({
    icon: 'ui-information',
    title: 'Esta cobrança só pode ser paga uma vez',
    text: hasSlip
      ? 'Ao optar por boleto e incluir vencimento nessa cobrança, ela receberá um único pagamento.'
      : 'Ao incluir vencimento nessa cobrança, ela receberá um único pagamento.',
    yes: OK_I_GOT_IT,
    no: 'Não mostrar de novo',
  });
  // Yes goes on at once, and no goes on only if the choice could be saved. With any other result
  // the customer stays where they are.
  if (hasRead || (hasRead === false && (await silence()))) goOn();
}
