import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { mappingAccountRadioItem, requestAccountList } from '../accounts';
import { consultRegisterClientNames } from '../name/names';
import { ChoiceScreen } from '../pages/ChoiceScreen';
import { draftOf, headingOf, type KeyParams, keyFlow, targetOf } from './flow';

async function requestData() {
  const [accounts, names] = await Promise.all([requestAccountList(), consultRegisterClientNames({})]);
  const options = accounts.map(mappingAccountRadioItem);
  return { options, initialId: options[0]?.id, canChooseName: names.length > 1 };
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
    />
  );
}
