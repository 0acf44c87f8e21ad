import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { ParameterConstants } from '../../core/codes';
import { checkDependent, DEPENDENT_STATE, type Dependent, listDependents } from './operations';

const { WAITING, AUTHORISED, OPENED } = DEPENDENT_STATE;
const inStates = (dependents: Dependent[], ...states: number[]) =>
  dependents.filter(({ codigoEstadoSolicitacaoDependente }) => states.includes(codigoEstadoSolicitacaoDependente));

function progressOf({ codigoEstadoSolicitacaoDependente: state, dataLimiteAberturaConta: lastDay }: Dependent) {
  if (state === OPENED) return 'Conta aberta';
  const deadline = lastDay && `Abrir a conta até ${withSlashes(lastDay)}`;
  return state === AUTHORISED ? ['Já autorizado', deadline].filter(Boolean).join('\n') : deadline;
}

/** The minors who have named this customer as their responsible adult. */
export default function DependentAuthorizationList({ navigation }: ScreenProps) {
  const query = useAnswer(listDependents);

  async function begin(dependent: Dependent) {
    const codigoProduto = ParameterConstants.YOUTH_ACCOUNT_PRODUCT_CODE;
    const check = await run(() => checkDependent({ numeroCpf: dependent.numeroCpfDependente, codigoProduto }));
    if (!check) return;
    if (check.handcrash) KovAlert.alert(check.handcrash);
    else if (check.ocorrencia)
      KovAlert.alert('Há uma pendência no cadastro deste dependente. Procure uma agência para continuar.');
    else navigation.navigate('DependentAuthorization', { dependent });
  }

  // Each dependent can be opened, because only the bank's check knows what can still be authorised.
  const rowOf = (dependent: Dependent) => (
    <KovSimpleItem
      key={dependent.numeroProtocoloDependente}
      letter={dependent.nomeClienteDependente[0]}
      title={dependent.nomeClienteDependente}
      subtitle={progressOf(dependent)}
      iconStyle="medium"
      enabledChevron
      onPress={() => void begin(dependent)}
    />
  );

  function lists(dependents: Dependent[]) {
    return (
      <>
        <CardRows
          title="Esperando sua autorização"
          empty={{
            iconName: 'ui-information',
            title: 'Nenhum pedido esperando por você',
            text: 'Quando alguém pedir a Conta Brotal com o seu CPF como responsável, o pedido aparece aqui.',
          }}
        >
          {inStates(dependents, WAITING).map(rowOf)}
        </CardRows>
        <CardRows title="Outros pedidos">{inStates(dependents, AUTHORISED, OPENED).map(rowOf)}</CardRows>
      </>
    );
  }

  return (
    <ScreenContainer header="Autorizar dependentes">
      <Loaded query={query}>{lists}</Loaded>
    </ScreenContainer>
  );
}
