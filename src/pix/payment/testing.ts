import { settle } from '@/journeys/order/settle';
import { AccountOrigin, PAYMENT_ORIGIN } from '../shared/tables';
import { instalmentSource, withFirstPlan } from './credit/plans';
import { decide, type PixDraft } from './draft';
import { pixOrder } from './pay';
import { consultIdentifier } from './payee/consultIdentifier';
import { prepare } from './value/prepare';

/** Makes a payment without screens, by default from the current account. Throws if it is refused. */
export async function payByKey(key: string, choices: Partial<PixDraft>) {
  const source = { kind: AccountOrigin.AVAILABLE, name: 'Conta corrente' };
  const draft = decide(await consultIdentifier(key, PAYMENT_ORIGIN.KEY), { source, ...choices });
  const payment = pixOrder(await prepare(draft.source === instalmentSource ? await withFirstPlan(draft) : draft));
  const ending = await settle({ ...payment, send: (ready) => payment.send('11223344', ready) });
  if (ending.kind !== 'done') throw ending.kind === 'refused' ? ending.error : new Error(ending.kind);
}
