/*
 * Edits the amount for one recipient of an instalment. Typing changes only the destination being
 * edited in the draft; confirming or removing builds a changed operation, stores it and returns to
 * the list. The permissions in cenarioDestinacao decide whether the amount can be changed and the
 * recipient removed, and a separate check covers changing who receives.
 */
import { type Cents, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ask } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { useDestination } from '../flow';
import { ReleasePage } from '../ReleasePage';
import {
  enterpriseAt,
  excluirDestinacaoCredito,
  incluirDestinacaoCredito,
  instalmentAt,
  obterDestinacaoCreditoExistente,
} from '../request/place';
import { recipientTypeOf, verificarPermissaoAlteracaoContaMutuarioVinculadaOperacao } from '../request/recipients';
import { mostFor, problemOf } from '../request/totals';
import { CreditRecipientCard } from './CreditRecipientCard';

/** How much a recipient gets. The request only changes when the customer confirms. */
export default function DetailsOfCreditDestinationScreen(props: FlowProps) {
  const { draft, operation, place, destination, change, goTo } = useDestination(props);
  const { permiteAlteracaoValor, permiteExclusao } = destination.cenarioDestinacao;
  // A destination that isn't in the instalment yet can't be taken out of it, so the remove button
  // is hidden for new ones.
  const isKnown = obterDestinacaoCreditoExistente(instalmentAt(operation, place), destination) !== undefined;
  const type = recipientTypeOf(enterpriseAt(operation, place), destination);
  const mayChangeRecipient = verificarPermissaoAlteracaoContaMutuarioVinculadaOperacao(destination, type);

  // The record holds reais while the field and its limit work in cents: 12.50 becomes 1250, and
  // Money.reais turns it back on saving.
  const amount = Money.cents(destination.valorDestinacaoCredito);
  const most = mostFor(operation, place, destination);

  // Confirming and removing both leave through here, so hasChanges is set in either case and
  // closing will ask first.
  const toList = (changed: typeof operation) =>
    goTo('ListOfCreditDestinationsScreen', { operacaoPassivelEdicao: changed, hasChanges: true });

  function confirmarDestinacaoCredito(cents: Cents) {
    // Confirming also selects the destination, even if it was unticked in the list. Its other
    // settings are copied unchanged.
    const cenarioDestinacao = { ...destination.cenarioDestinacao, selecaoRealizada: true };
    const confirmed = { ...destination, valorDestinacaoCredito: Money.reais(cents), cenarioDestinacao };
    toList(incluirDestinacaoCredito(operation, place, confirmed));
  }

  async function tratarExcluirDestinacaoCredito() {
    const isSure = await ask({
      title: 'Tirar da lista?',
      text: `${destination.nomeBeneficiarioCredito} não vai receber esta parte do crédito.`,
      yes: 'Tirar',
      no: 'Manter',
    });
    // A refusal leaves the draft as it was, and the customer stays on this screen.
    if (isSure) toList(excluirDestinacaoCredito(operation, place, destination));
  }

  // If 500 was entered but only 300 is still possible, an editable field starts at 300. A fixed
  // amount is shown as it is, even above the limit, since the customer can't change it here.
  return (
    <ReleasePage
      hasChanges={draft.hasChanges}
      progress={70}
      title="Quanto vai para este destino?"
      onSubmit={(_, { amount: typed }) => confirmarDestinacaoCredito(typed)}
      footer={
        <>
          <Button label="Confirmar" onPressFormBehavior="submit" />
          {isKnown && permiteExclusao && (
            <Button label="Tirar da lista" kind="transparent" onPress={() => void tratarExcluirDestinacaoCredito()} />
          )}
        </>
      }
    >
      <AmountField
        name="amount"
        accessibilityLabel="Valor"
        initialValue={permiteAlteracaoValor ? Money.min(amount, most) : amount}
        disabled={!permiteAlteracaoValor}
        hint={`Até ${writeMoney(most)}`}
        onChange={(cents) => change({ destinacaoEmEdicao: { ...destination, valorDestinacaoCredito: Money.reais(cents) } })}
        check={(cents) => problemOf(operation, place, destination, cents)}
      />
      <CreditRecipientCard
        destination={destination}
        onEdit={mayChangeRecipient ? () => goTo('SelectionOfDestinationCreditScreen') : undefined}
      />
    </ReleasePage>
  );
}
