/*
 * Changes the account or name of a key after the customer signs. The request is built from the
 * key's present data, with the changes laid over it.
 */
import type { Navigation } from '@/core/navigation';
import { tell } from '@/journeys/asking/ask';
import { sign } from '@/journeys/order/sign';
import { accountFields } from '../accounts';
import { formatMaskKey } from '../kinds';
import { changeAccountKeyWithAuthentication, type KeyChange, type KeyRecord, type KeyTarget, requestFor } from '../operations';

/**
 * The order matters: `changes` comes last to win over the present account. A change of name alone
 * therefore keeps the account.
 */
const mountChangingParams = (key: KeyRecord, changes: Partial<KeyTarget>): KeyChange => ({
  ...requestFor(key),
  ...accountFields(key.numeroVariacaoPoupanca),
  codigoTipoSolicitacao: 1,
  ...changes,
});

/** Assigns another account or name to a key, and returns to its details. */
export async function changeTarget(
  key: KeyRecord,
  changes: Partial<KeyTarget>,
  { title, done }: { title: string; done: string },
  navigation: Navigation,
) {
  const send = (password: string) => changeAccountKeyWithAuthentication(mountChangingParams(key, changes), password);
  // An unsigned change leaves the screen open with the choice intact.
  if (!(await sign({ title, text: formatMaskKey(key), confirm: 'Alterar', send, repeatable: true }))) return;
  navigation.goBack();
  tell({ title: done, text: `Já vale para os próximos Pix enviados para ${formatMaskKey(key)}.` });
}
