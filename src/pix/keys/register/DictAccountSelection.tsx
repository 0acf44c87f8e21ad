/*
 * Asks which account the new key should belong to and starts the draft that later steps extend.
 * The accounts and the customer's names are requested side by side, and the flow gets both the
 * target of the chosen account and whether there is a name to choose. That flag decides whether
 * keyFlow shows its step for the name.
 */
import { optional, useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { mappingAccountRadioItem, requestAccountList, setAccountData } from '../accounts';
import { consultRegisterClientNames } from '../name/names';
import { ChoiceScreen } from '../pages/ChoiceScreen';
import { draftOf, headingOf, type KeyParams, keyFlow, targetOf } from './flow';

/** Without the savings accounts, the current one can still have a key. Without the names, the key gets the usual one. */
async function requestData() {
  // The same promise is used either way: for a savings customer its failure fails the whole query,
  // for others it only leaves accounts undefined.
  const listing = requestAccountList();
  const [accounts, names = []] = await Promise.all([
    KovUser.isContaPoupanca() ? listing : optional(listing),
    optional(consultRegisterClientNames({})),
  ]);
  const options = (accounts ?? [setAccountData({})]).map(mappingAccountRadioItem);
  // One name leaves nothing to choose, so the flag needs at least two. A list that loads empty
  // gives no initialId and doesn't count as lacking savings.
  return { options, initialId: options[0]?.id, canChooseName: names.length > 1, lacksSavings: !accounts };
}

/** First step of a registration: the account for the key. */
export default function DictAccountSelection(props: FlowProps<KeyParams>) {
  const { draft, next } = useFlow(keyFlow, props, draftOf);
  const query = useAnswer(requestData);
  return (
    <ChoiceScreen
      navigation={props.navigation}
      heading={headingOf(draft)}
      title={KovUser.isPJ() ? 'Em qual conta a empresa vai receber?' : 'Em qual conta você quer receber?'}
      text="Os Pix enviados para a chave entram nesta conta."
      query={query}
      listLabel="Lista de chaves"
      empty="Não há conta que possa ter uma chave Pix"
      button="Continuar"
      onChosen={({ accountCode }) => void next({ target: targetOf(accountCode), canChooseName: query.data?.canChooseName })}
    >
      {query.data?.lacksSavings && <NotLoaded what="as contas poupança" />}
    </ChoiceScreen>
  );
}
