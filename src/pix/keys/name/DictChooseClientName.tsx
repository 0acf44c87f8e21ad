/*
 * Offers the registered names as a choice and passes the chosen one on in one of two ways. With a
 * key in the route, the choice goes to `changeTarget`; without one, it goes into the draft of the
 * registration flow. Both ways share the same loading and preselection, and differ in the record,
 * the texts and `onChosen`.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { changeTarget } from '../detail/changeTarget';
import type { KeyRecord } from '../operations';
import { ChoiceScreen } from '../pages/ChoiceScreen';
import { headingOf, keyFlow } from '../register/flow';
import { consultRegisterClientNames, defineSelectedNameClient, type NameChoice } from './names';

/** Lets the customer choose the name that payers see, for a new key or an existing one. */
export default function DictChooseClientName(props: FlowProps<{ key: KeyRecord }>) {
  const { navigation, route } = props;
  const { key } = route.params;
  // The branch picks a component, so `useFlow` runs only for new keys and no hook is called
  // conditionally.
  if (!key) return <NameOfNewKey {...props} />;
  return (
    <Names
      navigation={navigation}
      record={key}
      heading="Alterar nome"
      button="Alterar nome"
      onChosen={(name) => void changeTarget(key, name, { title: 'Alterar o nome da chave', done: 'Nome alterado' }, navigation)}
    />
  );
}

function NameOfNewKey(props: FlowProps) {
  // The draft's target is spread first, so the choice replaces its two name fields and leaves the
  // others as they were.
  const { draft, next } = useFlow(keyFlow, props);
  return (
    <Names
      navigation={props.navigation}
      record={{}}
      heading={headingOf(draft)}
      button="Continuar"
      onChosen={(name) => void next({ target: { ...draft.target, ...name } })}
    />
  );
}

interface Props {
  navigation: Navigation;
  record: KeyRecord;
  heading: string;
  button: string;
  onChosen(name: NameChoice): void;
}

function Names({ record, ...screen }: Props) {
  // The record is both the request's input and the basis of the preselection. The empty record of
  // a new key selects the first option. A record with origin 3 and indicator 'S' needs an option
  // with the same pair; if only 3 with 'N' is offered, `initialId` is undefined and nothing is
  // preselected.
  const query = useAnswer(consultRegisterClientNames, record, {
    select: (options) => ({ options, initialId: defineSelectedNameClient(options, record) }),
  });
  return (
    <ChoiceScreen
      {...screen}
      title="Qual nome aparece para quem paga?"
      query={query}
      listLabel="Nomes"
      empty="Não há nome para escolher"
    />
  );
}
