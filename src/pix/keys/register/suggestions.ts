/*
 * Builds the list of suggested keys: the customer's document, a random key, then registered e-mail
 * addresses and mobile numbers. Contacts are turned into the same KeyItem objects that typing
 * produces and are compared with the existing keys, so that each option can show its state. The
 * key list is returned along with the options because registering needs it too.
 */
import { KovUser } from '@/core/user';
import { getKeyAccessibilityText, showKeyInRow, textOf } from '../kinds';
import { emailListRequest, type KeyRecord, phoneListPJRequest, phoneListRequest } from '../operations';
import { requestKeyList } from '../queries';
import { defineStatusKey } from '../status';
import { createPhoneKeyItem, emailItem, formatClientKey, type KeyItem, parsePhoneToE164Format, randomItem } from './items';
import { currentDataOf } from './useRegistration';

/** Codes can only be sent to mobile phones. */
const isCellphone = (phone: string) => /^\+55\d\d9\d{8}$/.test(phone);

async function requestCellphone(): Promise<KeyItem[]> {
  // Companies get area code and number separately: 61 and 999990000 become "+5561999990000". The
  // other list is used as it comes, so its numbers must already start with +55 to pass the filter.
  const phones = KovUser.isPJ()
    ? (await phoneListPJRequest()).listaTelefones?.map(({ numeroDiscagemDiretaDistancia, numeroTelefone }) =>
        parsePhoneToE164Format(`${numeroDiscagemDiretaDistancia}${numeroTelefone}`),
      )
    : (await phoneListRequest()).telefones;
  // A landline such as "+556133334444" lacks the 9 after the area code and is dropped. Numbers
  // that createPhoneKeyItem rejects vanish as well, through the empty array in flatMap.
  return (phones ?? []).filter(isCellphone).flatMap((phone) => createPhoneKeyItem(phone) ?? []);
}

const requestEmailList = async () => ((await emailListRequest({ pjLogado: KovUser.isPJ() })).emails ?? []).map(emailItem);

function optionOf(item: KeyItem, keys: KeyRecord[]) {
  const current = currentDataOf(item, keys);
  // A key that already receives is disabled. One in another state shows the title of that state
  // but can still be chosen, for instance to finish its registration.
  const status = current && defineStatusKey(current);
  const state = status?.receives ? 'Já cadastrada' : status?.title;
  // A random key has no text yet, so its kind serves as the id.
  const common = { id: textOf(item) || item.tipoChave.value, means: item };
  // Compares the object itself, so the list has to contain the randomItem constant and not a copy.
  if (item === randomItem) return { ...common, label: item.tipoChave.label, description: 'Um código, sem dados de contato' };
  return {
    ...common,
    label: showKeyInRow(item),
    description: [item.tipoChave.label, state].filter(Boolean).join(' • '),
    accessibilityLabel: getKeyAccessibilityText(item, state),
    disabled: status?.receives,
  };
}

/** Suggests keys from the customer's registered contacts. If those can't be loaded, the customer can still type them. */
export async function requestSuggestionKeys() {
  // Only a failure of the key list fails the whole request; each contact list falls back to an
  // empty one by itself.
  const [{ keys, document }, emails, phones] = await Promise.all([
    requestKeyList(),
    requestEmailList().catch(() => []),
    requestCellphone().catch(() => []),
  ]);
  const items = [...(document ? [formatClientKey(document)] : []), randomItem, ...emails, ...phones];
  return { keys, options: items.map((item) => optionOf(item, keys)) };
}
