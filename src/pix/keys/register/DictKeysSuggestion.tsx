/*
 * Offers keys built from data the bank already has, so that the customer needn't type one. A
 * chosen suggestion goes straight to register with the loaded key list, while the extra line moves
 * on to the step for typing a key. In keyFlow this step applies to inclusions only; a portability
 * goes directly to typing.
 */
import { useAnswer } from '@/core/query';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { ChoiceScreen } from '../pages/ChoiceScreen';
import { headingOf, keyFlow } from './flow';
import { requestSuggestionKeys } from './suggestions';
import { TermNotice } from './TermNotice';
import { useRegistration } from './useRegistration';

export default function DictKeysSuggestion(props: FlowProps) {
  // Calling next without changes leaves the draft as it is and leads to DICT_KEY_SELECTION, the
  // last step of the flow.
  const { draft, next } = useFlow(keyFlow, props);
  const query = useAnswer(requestSuggestionKeys);
  const register = useRegistration(draft, props.navigation);
  return (
    <ChoiceScreen
      navigation={props.navigation}
      heading={headingOf(draft)}
      title="Qual chave você quer cadastrar?"
      query={query}
      listLabel="Sugestões de chaves"
      empty="Não temos sugestões agora"
      button="Continuar"
      onChosen={(item) => register(item, query.data?.keys ?? [])}
    >
      <CardRows>
        <NavigationLine prefixIconProps={{ name: 'ui-edit' }} label="Digitar outra chave" onPress={() => void next()} />
      </CardRows>
      <TermNotice />
    </ChoiceScreen>
  );
}
