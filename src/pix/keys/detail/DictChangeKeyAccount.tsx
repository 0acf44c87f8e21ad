import { type AccountEntry, accountChoice, accountFields, accountOf, requestAccountList } from '../accounts';
import { showKey } from '../kinds';
import type { KeyScreenProps } from '../navigation';
import { ChoiceScreen } from '../pages/ChoiceScreen';
import { useKeysQuery } from '../queries';
import { changeTarget } from './changeTarget';

export default function DictChangeKeyAccount({ navigation, route: { params } }: KeyScreenProps) {
  const { key } = params;
  const present = accountOf(key).variation;
  const query = useKeysQuery(['accounts', present], async () => {
    const options = (await requestAccountList()).map(accountChoice);
    return { options, initialId: (options.find(({ value }) => value.variation === present) ?? options[0])?.id };
  });

  function onChosen({ variation, name }: AccountEntry) {
    if (variation === present) return navigation.goBack();
    void changeTarget(
      key,
      accountFields(variation),
      { title: `Receber na ${name.toLowerCase()}`, done: 'Conta alterada' },
      navigation,
    );
  }

  return (
    <ChoiceScreen
      navigation={navigation}
      heading="Alterar conta"
      title="Em qual conta a chave vai receber?"
      text={`Os próximos Pix enviados para ${showKey(key)} entram na conta escolhida.`}
      query={query}
      listLabel="Contas"
      empty="Não há conta que possa ter uma chave Pix"
      button="Confirmar"
      onChosen={onChosen}
    />
  );
}
