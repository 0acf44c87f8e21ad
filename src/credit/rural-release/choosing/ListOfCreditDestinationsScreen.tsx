/*
 * Lists the recipients of one instalment with a tick box each, and shows the total to be released.
 * Ticks are written straight into the operation held by the draft, while amounts are edited on the
 * details screen, which comes back here. Continuing moves the request on if the operation has a
 * single instalment, and otherwise returns to the choice of enterprises. When the contract leaves
 * only one way to pay, ticking and adding are switched off.
 */
import { View } from 'react-native';
import { inReais, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import type { FlowProps } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Note } from '@/journeys/pages/Note';
import { alertError } from '@/journeys/task/run';
import { CheckLine } from '../../shared/CheckLine';
import { describeAccount } from '../accounts';
import { Assistant, releaseWords } from '../assistant';
import { useEditing } from '../flow';
import { ReleasePage } from '../ReleasePage';
import type { CreditDestination } from '../records';
import { isOnlyWay, mayChange } from '../request/load';
import { destinationsOf, enterpriseAt, incluirDestinacaoCredito, instalmentAt, nameOf, placesIn } from '../request/place';
import { isFull, leftIn, problemOf, requestedFrom } from '../request/totals';
import { avancarSolicitacaoLiberacaoCredito } from './advance';
import { openNewDestination } from './new-destination';

/** The recipients of an instalment. Unselected ones stay in the list, but don't get any money. */
export default function ListOfCreditDestinationsScreen(props: FlowProps) {
  const { draft, operation, place, change, goTo, finish } = useEditing(props);
  const instalment = instalmentAt(operation, place);
  const enterprise = enterpriseAt(operation, place);
  const destinations = destinationsOf(instalment);
  // A missing list of recipient types counts as empty. The same flag picks the empty-list text,
  // which sends the customer to the branch when nobody can be added.
  const mayAdd = !isOnlyWay(instalment) && (enterprise.tiposDestinatariosPermitidos ?? []).length > 0;
  // Counts instalments across all enterprises: two enterprises with one instalment each give 2, so
  // this is false.
  const isOnlyInstalment = operation.empreendimentosFinanciados.flatMap(placesIn).length === 1;

  // The destination goes into the draft on the way, because the details screen works on the one
  // being edited there.
  const editarDestinacaoCredito = (destination: CreditDestination) =>
    goTo('DetailsOfCreditDestinationScreen', { destinacaoEmEdicao: destination });

  function select(destination: CreditDestination) {
    const { cenarioDestinacao, valorDestinacaoCredito } = destination;
    const selecaoRealizada = !cenarioDestinacao.selecaoRealizada;
    // Only ticking is checked. Unticking makes selecaoRealizada false, so problem is false too and
    // the change goes through.
    const problem = selecaoRealizada && problemOf(operation, place, destination, Money.cents(valorDestinacaoCredito));
    if (problem) {
      // If the amount doesn't fit, let the customer change it, if that is possible.
      if (isFull(instalment) || !cenarioDestinacao.permiteAlteracaoValor) alertError(problem);
      else editarDestinacaoCredito(destination);
      // Leaves the box unticked; the details screen selects the destination itself once an amount
      // is confirmed.
      return;
    }
    // Copies both levels, so the destination in the draft isn't changed in place and its other
    // settings are kept.
    const changed = { ...destination, cenarioDestinacao: { ...cenarioDestinacao, selecaoRealizada } };
    change({ operacaoPassivelEdicao: incluirDestinacaoCredito(operation, place, changed), hasChanges: true });
  }

  function add() {
    // Checked on press as well, because the button's disabled state looks at the instalment alone,
    // while leftIn is also given the operation.
    if (leftIn(operation, place) > 0) return openNewDestination(enterprise, instalment, { draft, goTo });
    alertError('Todo o crédito desta parcela já tem destino. Para incluir mais alguém, altere um dos valores.');
  }

  function confirmarInclusaoDestinacoesCredito() {
    // With a single instalment there is no other one to choose, so the request moves on directly.
    // Otherwise the customer returns to the enterprises with the draft as it stands.
    if (isOnlyInstalment) void avancarSolicitacaoLiberacaoCredito(operation, { change, finish });
    else goTo('SelectionOfFinancedEnterprisesScreen');
  }

  // With only one way, the tick boxes still show their state but a press does nothing, and the
  // note below the list says why. Each description puts the account on the first line and the
  // amount on the second.
  return (
    <ReleasePage
      hasChanges={draft.hasChanges}
      progress={50}
      title="Para quem vai o crédito?"
      text={`Disponível na ${nameOf(instalment)}: ${inReais(instalment.valorDisponivelParcela)}`}
      footer={
        <>
          <Button label="Continuar" onPress={confirmarInclusaoDestinacoesCredito} />
          {mayAdd && <Button label="Adicionar quem recebe" kind="secondary" disabled={isFull(instalment)} onPress={add} />}
        </>
      }
    >
      <AmountHead amount={writeMoney(requestedFrom(instalment))} text="a liberar" />
      <CardRows
        empty={{
          iconName: 'user',
          title: 'Ninguém na lista ainda',
          text: `${mayAdd ? 'Adicione' : 'Procure sua agência para indicar'} quem vai receber esta parte do crédito.`,
        }}
      >
        {destinations.map((destination) => (
          <View key={`${destination.numeroSequencialDestinacaoSolicitacao} ${destination.codigoControleDestinacaoCredito}`}>
            <CheckLine
              isChecked={destination.cenarioDestinacao.selecaoRealizada}
              label={destination.nomeBeneficiarioCredito}
              description={`${describeAccount(destination)}\n${inReais(destination.valorDestinacaoCredito)}`}
              onPress={() => !isOnlyWay(instalment) && select(destination)}
            />
            {mayChange(destination) && (
              <LinkNavigation
                label="Alterar"
                accessibilityContext={destination.nomeBeneficiarioCredito}
                style={styles.belowText}
                onPress={() => editarDestinacaoCredito(destination)}
              />
            )}
          </View>
        ))}
      </CardRows>
      {isOnlyWay(instalment) && <Note>O contrato já define quem recebe esta parcela e quanto.</Note>}
      <Assistant draft={draft} words={releaseWords.destinations} />
    </ReleasePage>
  );
}

// Aligned with the name next to the checkbox.
const styles = { belowText: { marginTop: -12, marginLeft: 36 } };
