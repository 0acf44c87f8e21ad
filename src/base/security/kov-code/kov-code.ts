import { AnalyticsCentral } from '@/core/analytics';
import { KovCodeController } from '@/core/shell';
import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';
import { enableKovCode } from './operations';

const store = new KovAsyncStorage('newKovCode');
const KOVCODE_ENABLE_MCI = 'KOVCODE_ENABLE_MCI';

/** A phone can only authorise operations for one customer: the last one who enabled it. */
export const isKovCodeEnabled = async () => KovUser.mci !== '' && (await store.get(KOVCODE_ENABLE_MCI)) === KovUser.mci;

/** For a customer whose last account is being removed from this phone. */
export async function forgetKovCode(mci: string) {
  if ((await store.get(KOVCODE_ENABLE_MCI)) === mci) await store.remove(KOVCODE_ENABLE_MCI);
}

/** The code is signed with a key in the shell and sent back to the bank. */
export const enabling = (qrcode: string) => ({
  async prepare() {
    await KovCodeController.initialize();
    return { token: await KovCodeController.signTokenWithKey(qrcode) };
  },
  async send(password: string, { token }: { token: string }) {
    await enableKovCode({ qrcode, token }, password);
    await remember();
    return true;
  },
});

/** The bank has already enabled the Kov Code. So if the phone can't store that, it is only reported. */
async function remember() {
  const events = AnalyticsCentral.getInstance();
  const { branch, number } = KovUser.currentClient?.accounts[0]?.accountPF ?? {};
  const event = { agenciaeconta: `${branch}/${number}`, screen: 'KovCodeEnabled' };
  try {
    events.sendFirebaseEvent('KOVCODE_ENABLED', event);
    await store.put(KOVCODE_ENABLE_MCI, KovUser.mci);
  } catch (error) {
    events.sendFirebaseEvent('KOVCODE_ERROR', { ...event, warning: String(error) });
  }
}
