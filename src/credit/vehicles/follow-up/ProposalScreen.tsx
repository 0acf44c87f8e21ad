/*
 * Shows the state of one proposal and offers what can be done with it. `useProposal` loads the
 * data, `draw` turns it into the page and `footerOf` into the buttons. The status steers both:
 * `stateView` gives the next action, `isOpen` decides on cancelling and the validity, and
 * `hasCredit` on the letter and the clauses. After loading, the status comes from the bank's
 * answer, not from the route.
 */
import { withSlashes } from '@/core/date';
import { type Given, type ScreenName, unchecked } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { ProposalStateCard } from '@/journeys/tracker/Tracker';
import { CreditPage } from '../../shared/CreditPage';
import type { Tracked } from '../../shared/events';
import { generalClauses, specificClauses } from '../clauses';
import { hasCredit, isOpen, VehicleFinancingTexts } from '../constants';
import { describeOption, trackingFor } from '../figures';
import { getProposalValidity } from '../operations';
import type { ProposalData } from '../records';
import { askToCancel, keyOf, moreDetailsOf, type ProposalProps, showApprovalLetter, useProposal } from './proposal';
import { stateView } from './states';

export default function ProposalScreen({ navigation, route }: ProposalProps) {
  const { proposalNumber } = route.params;
  const query = useProposal(route.params);
  // Only the data of this query is used, so the page neither waits for the validity nor fails with
  // it.
  const validity = useAnswer(getProposalValidity, { proposalNumber }).data?.validity;

  function footerOf(data: ProposalData) {
    // The next step depends on the status, and a status without an action gets a button to go
    // back. Cancelling is decided separately: a proposal in credit analysis can be cancelled, a
    // contracted one can't.
    const { action } = stateView(data.details.statusProposal);
    return (
      <>
        {action ? (
          <Button label={action.label} onPress={() => void action.run({ ...data, navigation })} />
        ) : (
          <Button label="Voltar" kind="secondary" onPress={() => navigation.goBack()} />
        )}
        {isOpen(data.details.statusProposal) && (
          <Button label="Cancelar proposta" kind="transparent" onPress={() => askToCancel(proposalNumber, navigation)} />
        )}
      </>
    );
  }

  function draw(data: ProposalData) {
    // `recalculation` is present only if the instalments have changed since the simulation. The
    // note then quotes the old ones, and the rows show the new ones.
    const { details, recalculation } = data;
    const status = details.statusProposal;
    // The label doubles as the key that the mapped clauses need, so two rows mustn't have the same
    // label.
    const row = (label: string, onPress: () => unknown) => (
      <NavigationLine key={label} label={label} onPress={() => void onPress()} />
    );
    // Opens a screen with its params plus the tracking of this vehicle's line. The tracking is
    // spread last, so it wins over any in the params.
    const show = <Name extends ScreenName>(screen: Name, ...[params]: Given<Name, keyof Tracked>) =>
      unchecked(navigation).navigate(screen, { ...params, ...trackingFor(details) });
    // CONTRACTED is closed but still has credit, so a signed contract keeps its clauses and
    // letter. In CREDIT_ANALYSIS it is the reverse: the proposal is open, but has neither.
    const clauses = hasCredit(status) ? [generalClauses(details, navigation), specificClauses(details, navigation)] : [];
    return (
      <>
        <ProposalStateCard state={stateView(status)} reason={details.reason} />
        {recalculation && (
          <Note>{`Recalculamos as parcelas para hoje. Na simulação eram ${describeOption(details.installment)}.`}</Note>
        )}
        <Details
          details={[
            ...fact('Valor financiado', inReais(details.financingValue)),
            ...fact('Parcelas', describeOption(recalculation ?? details.installment)),
            ...fact('Primeira parcela', withSlashes(details.firstDueDate)),
            ...fact('Oferta válida até', isOpen(status) && withSlashes(validity)),
          ]}
        />
        <CardRows>
          {row('Mais detalhes', () => show('VehicleCreditMoreDetails', moreDetailsOf(data)))}
          {row('Todas as parcelas', () => show('VehicleCreditParcels', keyOf(details)))}
          {row('Histórico', () => show('VehicleCreditHistory', keyOf(details)))}
          {hasCredit(status) && row(VehicleFinancingTexts.CREDIT_LETTER, () => showApprovalLetter(details, navigation))}
          {clauses.map(({ name, open }) => row(name, open))}
          {row('Ajuda', () => show('VehicleCreditHelp'))}
        </CardRows>
      </>
    );
  }

  // The title and the footer lie outside `Loaded`, so they check for data themselves. The heading
  // needs only the number from the route.
  return (
    <CreditPage
      heading={`Proposta ${proposalNumber}`}
      title={query.data?.details.vehicleName}
      footer={query.data && footerOf(query.data)}
    >
      <Loaded query={query}>{draw}</Loaded>
    </CreditPage>
  );
}
