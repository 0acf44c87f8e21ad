/*
 * Lists the costs and terms passed in by `sendToAnalysis`, and sends the proposal once the terms
 * are ticked and the customer has confirmed. `send` hands two functions to `order`: one that
 * sends, and one that reads the proposal's phases to tell whether it has already been sent. After
 * success it leaves the sending screens and shows a toast.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { backBefore } from '@/journeys/flow/backBefore';
import { order } from '@/journeys/order/order';
import { Details, fact } from '@/journeys/pages/Details';
import { CreditPage } from '../../shared/CreditPage';
import type { SimulationValues } from '../hiring/operations';
import { factsOf } from '../hiring/values';
import { getProposalList } from '../operations';
import { hiringStateOf, isSent } from '../proposal/phases';
import { ProposalPhase } from '../records';
import { sendProposal } from './operations';

type Props = ScreenProps<{ data: { proposalNumber: string; termsAndConditions: string[]; values: SimulationValues } }>;

/** The last step of a proposal. It can be sent once all terms have been accepted. */
export default function SendToAnalysis({ navigation, route }: Props) {
  const { proposalNumber, termsAndConditions, values } = route.params.data;
  // Holds positions in `termsAndConditions` as text, so two terms with the same wording still
  // count as two.
  const [ticked, setTicked] = useState<ReadonlySet<string>>(new Set());
  const key = { numeroProposta: proposalNumber };

  async function send() {
    const isSure = await ask({
      title: 'Atenção',
      text: 'Tem certeza que deseja confirmar o envio da proposta?',
      icon: 'interface-alert-diamond',
      yes: 'Sim',
      no: 'Não',
    });
    if (!isSure) return;
    const done = await order({
      // The bank takes each proposal only once.
      repeatable: true,
      send: () => sendProposal(key),
      // The bank's phases are converted by `ProposalPhase` before their hiring state is judged.
      // The key means that the proposal was sent, in the same shape as the answer to sending;
      // undefined means that it wasn't.
      lookUp: async () => (isSent(hiringStateOf((await getProposalList(key)).faseList.map(ProposalPhase))) ? key : undefined),
    });
    // Without a result the customer stays here and the ticks are kept.
    if (!done) return;
    backBefore(navigation, 'DeclarationsAndAuthorizations');
    showToast({ message: 'Proposta enviada' });
  }

  // With three terms the button waits until `ticked.size` is 3; with none it is enabled at once.
  // New ids are added to the old ones, so a change from {0} to {} leaves {0}.
  return (
    <CreditPage
      heading="Crédito imobiliário"
      title="Falta só confirmar"
      text="Marque cada item para enviar sua proposta. Depois você assina o contrato, e o financiamento só começa quando ele estiver registrado no cartório."
      footer={<Button label="Enviar proposta" disabled={ticked.size < termsAndConditions.length} onPress={() => void send()} />}
    >
      <Details details={[...fact('Valor solicitado', values.valorSolicitado), ...factsOf(values)]} />
      <CheckboxGroup
        options={termsAndConditions.map((label, place) => ({ id: String(place), label }))}
        checkedIds={new Set(ticked)}
        // Accepted terms can't be unchecked.
        onCheck={(ids) => setTicked((before) => new Set([...before, ...ids]))}
      />
    </CreditPage>
  );
}
