/*
 * Lists a proposal's guarantors and lets the customer find, add and remove them before going on to
 * insurance. The list always comes from the bank: after each successful change it is fetched again
 * instead of being edited here. A found person stays apart from the list until included, and the
 * form's single submit action follows from that, searching first and including afterwards.
 */
import { onlyCurrent, useAnswer } from '@/core/query';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { Button } from '@/design-system/components/press/Button';
import { IconButton } from '@/design-system/components/press/IconButton';
import { ask } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { hasAnswered } from '@/journeys/task/refused';
import { run } from '@/journeys/task/run';
import { openInsurances } from '../insurance/checks';
import { usePersonSearch } from '../person/usePersonSearch';
import { ruralFlow } from '../proposal/flow';
import { RuralPage } from '../RuralPage';
import { type Guarantor, requestIncludeGuarantor, requestListGuarantors, requestRemoveGuarantor } from './operations';

/** The guarantors, if the bank requires any. */
export default function GuarantorsScene(props: FlowProps) {
  const flow = useFlow(ruralFlow, props);
  const { numeroProposta } = flow.draft;
  // Nobody should go on with a guarantor who has just been removed.
  const query = onlyCurrent(useAnswer(requestListGuarantors, { numeroProposta }));
  // `found` decides the rest of the page: what submitting does, the button's label and whether the
  // customer may continue.
  const { view, found, search, clear } = usePersonSearch();
  // Falls back to an empty list while there is no data, and when the answer has no
  // `listaAvalista`.
  const guarantors = query.data?.listaAvalista ?? [];
  // The person that was just found hasn't been added yet.
  const mayContinue = guarantors.length > 0 && !found;
  // The bank may refuse to list them as long as there are none.
  const maySearch = hasAnswered(query);

  async function include(codigoCliente: number) {
    // If including fails, the found person stays on the page, so the customer can submit again
    // without another search.
    if (!(await run(() => requestIncludeGuarantor({ numeroProposta, codigoCliente })))) return;
    // Until the search is cleared, `found` keeps the continue button hidden, even with the new
    // guarantor in the list.
    clear();
    void query.refetch();
  }
  async function remove({ codigoCliente, nomeCliente }: Guarantor) {
    const isSure = await ask({
      title: 'Retirar avalista?',
      text: `${nomeCliente} deixa de garantir esta proposta.`,
      yes: 'Retirar',
      no: 'Manter',
    });
    // The request is sent only after a yes, and the list is fetched again only if removing
    // succeeded.
    if (isSure && (await run(() => requestRemoveGuarantor({ numeroProposta, codigoCliente })))) void query.refetch();
  }

  // With one guarantor and nobody found, continuing is the primary button and searching the
  // secondary one. With one guarantor and another person found, only the button to include is
  // there, as primary. Before the list has been answered, there are neither buttons nor search.
  return (
    <RuralPage
      progress={70}
      title="Quem garante o financiamento?"
      text="Este financiamento precisa de um avalista: alguém que responde pela dívida com você e também é cliente Kovara."
      onSubmit={() => void (found ? include(found.code) : search())}
      footer={
        maySearch && (
          <>
            {mayContinue && <Button label="CONTINUAR" onPress={() => void openInsurances(flow)} />}
            <Button
              label={found ? 'INCLUIR AVALISTA' : 'CONSULTAR'}
              kind={mayContinue ? 'secondary' : 'primary'}
              onPressFormBehavior="submit"
            />
          </>
        )
      }
    >
      <Loaded what="os avalistas" query={query}>
        {() => (
          <CardRows title="Avalistas">
            {guarantors.map((guarantor) => (
              <Avatar
                key={guarantor.codigoCliente}
                label={guarantor.nomeCliente}
                style={{ paddingVertical: 12 }}
                rightView={
                  <IconButton
                    iconProps={{ name: 'ui-delete' }}
                    accessibilityLabel={`Retirar ${guarantor.nomeCliente}`}
                    onPress={() => void remove(guarantor)}
                  />
                }
              />
            ))}
          </CardRows>
        )}
      </Loaded>
      {maySearch && view}
    </RuralPage>
  );
}
