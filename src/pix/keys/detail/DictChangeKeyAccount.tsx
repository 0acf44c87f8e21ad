/*
 * Lets the customer choose the account that receives payments for a key. The list opens on the
 * present account, and a different choice goes to `changeTarget`, which has it signed and returns
 * to the details.
 */
import { useAnswer } from '@/core/query';
import {
  type AccountEntry,
  accountFields,
  mappingAccountRadioItem,
  mountAccountAndAgencyLabel,
  requestAccountList,
  setAccountData,
} from '../accounts';
import { formatMaskKey } from '../kinds';
import type { KeyScreenProps } from '../navigation';
import { ChoiceScreen } from '../pages/ChoiceScreen';
import { changeTarget } from './changeTarget';

export default function DictChangeKeyAccount({ navigation, route: { params } }: KeyScreenProps) {
  const { key } = params;
  const present = mountAccountAndAgencyLabel(setAccountData(key));
  // Accounts are compared by their label, because the key and the account list describe them in
  // different shapes.
  const isPresent = (account: AccountEntry) => mountAccountAndAgencyLabel(account) === present;
  const query = useAnswer(requestAccountList, undefined, {
    select(accounts) {
      const options = accounts.map(mappingAccountRadioItem);
      // Falls back to the first option if the present account isn't listed. An empty list gives no
      // initial choice.
      return { options, initialId: (options.find(({ means }) => isPresent(means)) ?? options[0])?.id };
    },
  });

  function onChosen(account: AccountEntry) {
    const { accountCode, accountName } = account;
    // Choosing the present account changes nothing, so it returns without asking for a signature.
    if (isPresent(account)) return navigation.goBack();
    void changeTarget(
      key,
      accountFields(accountCode),
      { title: `Receber na ${accountName.toLowerCase()}`, done: 'Conta alterada' },
      navigation,
    );
  }

  return (
    <ChoiceScreen
      navigation={navigation}
      heading="Alterar conta"
      title="Em qual conta a chave vai receber?"
      text={`Os próximos Pix enviados para ${formatMaskKey(key)} entram na conta escolhida.`}
      query={query}
      listLabel="Contas"
      empty="Não há conta que possa ter uma chave Pix"
      button="Confirmar"
      onChosen={onChosen}
    />
  );
}
