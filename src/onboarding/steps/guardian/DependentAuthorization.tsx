import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { sign } from '@/journeys/order/sign';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { useAddressChoice } from '../address/addresses';
import { type Address, listAddresses } from '../address/operations';
import { authorizeDependent, type Dependent } from './operations';

/** The adult chooses the address where the minor lives, and signs. */
export default function DependentAuthorization({ navigation, route }: ScreenProps<{ dependent: Dependent }>) {
  const { dependent } = route.params;
  const { nomeClienteDependente: name, dataLimiteAberturaConta, ...codes } = dependent;
  const query = useAnswer(listAddresses, { codigoCliente: Number(KovUser.personMci) });
  const { address, group } = useAddressChoice(query.data);

  async function authorize({ codigoSequencialEndereco }: Address) {
    const consent = { ...codes, codigoSequencialEndereco };
    const done = await sign({
      title: `Autorizar a conta de ${name}`,
      send: (password) => authorizeDependent(consent, password),
      repeatable: true,
    });
    if (!done) return;
    navigation.goBack();
    showToast({ message: `${name} já pode continuar o pedido` });
  }

  return (
    <ScreenContainer
      header="Autorizar Conta Brotal"
      footer={group.options.length > 0 && <ChoiceButton label="Autorizar" chosen={address} onPress={authorize} />}
    >
      <Details details={[...fact('Dependente', name), ...fact('Abrir a conta até', withSlashes(dataLimiteAberturaConta))]} />
      <Loaded
        query={query}
        empty={{
          iconName: 'ui-location',
          title: 'Falta um endereço no seu cadastro',
          text: 'Ele será também o do seu dependente.',
          action: { label: 'Cadastrar endereço', onPress: () => navigation.replace('RegistrationAddresses') },
        }}
      >
        {() => <RadioButtonGroup label="Onde seu dependente mora?" {...group} />}
      </Loaded>
    </ScreenContainer>
  );
}
