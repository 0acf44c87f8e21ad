/*
 * Finds the technical adviser by document number and passes the person on to the flow. What
 * follows depends on the budget: with the bank's own estimate the adviser is confirmed and sent to
 * the bank here, otherwise the person is only kept in the draft and sent together with the project
 * later.
 */
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import type { Person } from '../person/search';
import { usePersonSearch } from '../person/usePersonSearch';
import { ruralFlow } from '../proposal/flow';
import { RuralPage } from '../RuralPage';
import { requestInsertTechnicalAssitence } from './operations';

/** The customer names the technical adviser for the financed item. */
export default function TechnicalAssistantSearchScene(props: FlowProps) {
  const { draft, next } = useFlow(ruralFlow, props);
  const { numeroProposta, defaultEstimate } = draft;
  // A document number from an earlier visit is handed to the search.
  const { view, found, document, search } = usePersonSearch(draft.technicalDocument);

  // Used only with the unchanged estimate. Nothing is sent before the customer confirms, and the
  // flow stays here if the customer declines or the request fails.
  async function insertTechnical(technical: Person) {
    const isRight = await ask({
      title: 'Confirmar a assistência técnica?',
      text: `${technical.name} vai acompanhar o seu empreendimento.`,
      yes: 'Confirmar',
      no: 'Voltar',
    });
    if (!isRight) return;
    const isAttached = await run(() =>
      requestInsertTechnicalAssitence({
        numeroProposta,
        codigoClienteAssistencia: technical.code,
        numeroProjetoTecnico: '',
      }),
    );
    // The person is needed by later steps, the document number by this search when the customer
    // returns.
    if (isAttached) void next({ technical, technicalDocument: document });
  }

  // One button serves two presses: without a person it searches, and once one is found it
  // continues. Its label changes on the same condition.
  function proceed() {
    if (!found) void search();
    else if (defaultEstimate) void insertTechnical(found);
    // With a changed budget, the next step asks for the technical project.
    else void next({ technical: found, technicalDocument: document });
  }

  return (
    <RuralPage
      progress={45}
      title="Quem dá assistência técnica?"
      text="Informe o CPF ou o CNPJ do profissional ou da empresa que acompanha a sua produção."
      onSubmit={proceed}
      footer={<Button label={found ? 'CONTINUAR' : 'CONSULTAR'} onPressFormBehavior="submit" />}
    >
      {view}
    </RuralPage>
  );
}
