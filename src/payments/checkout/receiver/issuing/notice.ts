import { customerText } from '@/core/errors';
import { kit } from '@/core/ports';
import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { OK_I_GOT_IT } from '../shared/words';

const storage = new KovAsyncStorage('CCK');
const key = () => `${KovUser.mci}showsSinglePaymentNotice`;

async function silence(): Promise<boolean> {
  try {
    return await storage.put(key(), false);
  } catch (failure) {
    storage.sendToAnalytics('CCK-Cobrança-setItem', customerText(failure));
    kit().KovAlert.alert('Ocorreu um erro ao salvar, mas você pode tentar novamente.', 'ERROR');
    return false;
  }
}

/** Explains that a charge with a due date can be paid only once. Customers can switch this notice off. */
export async function noticeSinglePayment(hasSlip: boolean, goOn: () => void) {
  if ((await storage.get(key()).catch(() => null)) === 'false') return goOn();
  tellInSheet({
    icon: 'ui-information',
    title: 'Esta cobrança só pode ser paga uma vez',
    text: hasSlip
      ? 'Ao optar por boleto e incluir vencimento nessa cobrança, ela receberá um único pagamento.'
      : 'Ao incluir vencimento nessa cobrança, ela receberá um único pagamento.',
    close: OK_I_GOT_IT,
    onConfirm: goOn,
    other: { label: 'Não mostrar de novo', onPress: () => void silence().then((isKept) => isKept && goOn()) },
  });
}
