/*
 * Lists the enterprises that the loan finances, with what is available and what is requested for
 * each. Pressing one settles which instalment is meant, asking only if there are several, and
 * opens its list of recipients. The amounts chosen there are kept in the draft's operation, so the
 * totals here are worked out again from it on each render. Once something is requested, the button
 * sends everything to the bank through `avancarSolicitacaoLiberacaoCredito`. Going back asks first
 * if choices would be lost.
 */
import { inReais, writeMoney } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { choose } from '@/journeys/asking/choose';
import { backBefore } from '@/journeys/flow/backBefore';
import type { FlowProps } from '@/journeys/flow/flow';
import { useBack } from '@/journeys/flow/useBack';
import { CardRows } from '@/journeys/pages/CardRows';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { alertError } from '@/journeys/task/run';
import { convertNumberOperation } from '../../shared/format';
import { Assistant, releaseWords } from '../assistant';
import { useEditing } from '../flow';
import { nothingToRelease } from '../nothing-to-release';
import { mayLoseChanges, ReleasePage } from '../ReleasePage';
import { isOnlyWay } from '../request/load';
import { instalmentAt, nameOf, placesIn, subcontractsOf } from '../request/place';
import { availableIn, requestedFor, requestedFrom, requestedIn } from '../request/totals';
import { avancarSolicitacaoLiberacaoCredito } from './advance';

const AVAILABLE_VALUE_LABEL = 'Valor disponível';
const REQUESTED_VALUE_LABEL = 'Valor solicitado';

/** What the loan finances, and how much of it the customer is requesting. */
export default function SelectionOfFinancedEnterprisesScreen(props: FlowProps) {
  const { draft, operation, goTo, ...flow } = useEditing(props);
  const enterprises = operation.empreendimentosFinanciados;
  // At 0 the footer has no button and the assistant uses its words for an empty request.
  const requested = requestedIn(operation);
  // `flatMap` passes each enterprise's index as the second argument, so the places carry the right
  // enterprise position, as in the explicit call further down. A single place is never listed as
  // included, since there is nothing else for it to go along with.
  const places = enterprises.flatMap(placesIn);
  /** The contract releases them together with whatever else the customer chooses. */
  const included = places.length > 1 ? places.filter((place) => isOnlyWay(instalmentAt(operation, place))) : [];

  // Skips the screen below, which would open the same loan again.
  useBack(async () => {
    // `mayLoseChanges` is only asked if there are unsent changes. If the customer refuses, nothing
    // happens and they stay here.
    if (!draft.hasChanges || (await mayLoseChanges())) backBefore(props.navigation, props.route.name);
  });

  // Takes the position in `enterprises`, not `numeroSequencialEmpreendimento`, because places
  // refer to enterprises by index.
  async function editarDestinacoesCreditoEmpreendimentoFinanciado(enterprise: number) {
    const subcontracts = subcontractsOf(enterprises[enterprise]);
    // Hides the outer `places` on purpose of scope: these are the instalments of the pressed
    // enterprise alone.
    const places = placesIn(enterprises[enterprise], enterprise);
    if (places.length === 0) return alertError('O banco não indicou nenhuma parcela para liberar agora.');
    // With one instalment there is no question. With two, `choose` shows both, and the chosen
    // option's `value` is the place itself.
    const place =
      places.length === 1
        ? places[0]
        : await choose({
            title: 'Qual parcela você quer liberar?',
            options: places.map((value) => {
              const instalment = instalmentAt(operation, value);
              // `value.subcontract` is an index into this enterprise's subcontracts, so
              // `subcontracts` must come from the same enterprise as `places`.
              const { numeroSubcontratoOperacao } = subcontracts[value.subcontract];
              const available = `Disponível: ${inReais(instalment.valorDisponivelParcela)}`;
              return {
                value,
                label: nameOf(instalment),
                // Each contract counts its own instalments.
                description:
                  subcontracts.length > 1
                    ? `Contrato ${convertNumberOperation(numeroSubcontratoOperacao)} · ${available}`
                    : available,
              };
            }),
          });
    // Without a chosen instalment, the customer stays on this screen.
    if (place) goTo('ListOfCreditDestinationsScreen', { place });
  }

  return (
    <ReleasePage
      hasChanges={draft.hasChanges}
      progress={25}
      title="O que você quer financiar agora?"
      text={operation.textoDescricaoOperacao}
      footer={
        requested > 0 && (
          <Button
            label={`Continuar com ${writeMoney(requested)}`}
            onPress={() => void avancarSolicitacaoLiberacaoCredito(operation, flow)}
          />
        )
      }
    >
      {availableIn(operation) === 0 && <Message {...nothingToRelease} />}
      <CardRows>
        {enterprises.map((enterprise, index) => (
          <NavigationLine
            key={enterprise.numeroSequencialEmpreendimento}
            prefixIconProps={{ name: 'business-graph-bar' }}
            label={enterprise.textoDescricaoEmpreendimento}
            description={[
              `${AVAILABLE_VALUE_LABEL}: ${inReais(enterprise.valorDisponivelEmpreendimento)}`,
              `${REQUESTED_VALUE_LABEL}: ${writeMoney(requestedFor(enterprise))}`,
            ].join('\n')}
            onPress={() => void editarDestinacoesCreditoEmpreendimentoFinanciado(index)}
          />
        ))}
      </CardRows>
      {included.map((place) => {
        const instalment = instalmentAt(operation, place);
        // The key joins the values of the place: enterprise 0, subcontract 1 and instalment 2 are
        // enough to tell it from any other place in the loan.
        return (
          <Note key={Object.values(place).join()}>
            {`A ${nameOf(instalment)}, de ${writeMoney(requestedFrom(instalment))}, entra junto no pedido, porque o contrato já define quem a recebe.`}
          </Note>
        );
      })}
      <Assistant draft={draft} words={requested === 0 ? releaseWords.noneRequested : releaseWords.requested} />
    </ReleasePage>
  );
}
