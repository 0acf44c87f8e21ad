/*
 * Shows the contract of a proposal, has the customer read its clauses and then signs it.
 * `loadContract` supplies the data for the page, the documents and the signature, and refuses a
 * proposal without instalments. Each of them prefers the recalculated instalment to the simulated
 * one, so the customer signs the amount that is displayed. After signing, the result screen takes
 * the place of this one.
 */
import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import { actionOf, type Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { ReadAndAccept } from '@/journeys/terms/ReadAndAccept';
import { type Tracked, trackingOf } from '../../shared/events';
import { sellerFacts } from '../../shared/seller/seller';
import { generalClauses, specificClauses } from '../clauses';
import { ProposalStatus } from '../constants';
import { financingFacts } from '../figures';
import { postContract } from '../operations';
import type { Proposal, ProposalData } from '../records';
import { keyOf, loadProposal } from './proposal';

/** Nobody can sign without knowing the instalments. */
async function loadContract(params: ReturnType<typeof keyOf>): Promise<ProposalData> {
  const data = await loadProposal(params);
  // A recalculation replaces the simulated instalment, so it is the one that has to be complete.
  const { number, value } = data.recalculation ?? data.details.installment;
  // A missing number fails this test just as zero does, because undefined is never greater than 0.
  if (number > 0 && value > 0) return data;
  throw new KovError('O banco não enviou as parcelas deste contrato.');
}

export default function Contract({ navigation, route }: ScreenProps<{ proposal: Proposal } & Tracked>) {
  const { proposal, codeLine } = route.params;
  const { proposalNumber } = proposal;
  const query = useAnswer(loadContract, keyOf(proposal));
  // The same movement goes to `sign` and to the label of the button, so both speak of one amount
  // and one payee.
  const movement: Movement = { does: 'borrow', amount: Money.cents(proposal.financingValue), payee: proposal.vehicleName };

  async function contract({ details, recalculation = details.installment }: ProposalData) {
    const done = await sign<Proposal>({
      title: movement,
      leave: () => navigation.goBack(),
      // Sends the value of the instalment on display, not just the proposal number. If the
      // fallback above changes, the ones in `documentsOf` and in the page must change with it.
      send: (password) => postContract({ proposalNumber, installmentValue: recalculation.value }, password),
      // Finds out from the bank whether the contract exists, by loading the proposal afresh. Only
      // the status CONTRACTED counts as proof; with READY, for example, it returns undefined.
      async lookUp() {
        const now = (await loadProposal(details)).details;
        return now.statusProposal === ProposalStatus.CONTRACTED ? now : undefined;
      },
    });
    // Without a result the customer stays on the contract, and no success is announced.
    if (!done) return;
    // Replacing the screen keeps the way back from leading to a contract that has already been
    // signed.
    navigation.replace('VehicleCreditResult', {
      sent: 'contract',
      proposal: done.answer,
      ...trackingOf(codeLine),
    });
  }
  return (
    <ReadAndAccept
      header="Contrato"
      query={query}
      documentsOf={({ details, recalculation = details.installment }) => [
        generalClauses(details, navigation),
        // The id contains the amount, so that the terms must be read again if the instalment changes.
        { ...specificClauses(details, navigation), id: `specific ${recalculation.value}` },
      ]}
      signLabel={actionOf(movement)}
      onSign={(data) => void contract(data)}
    >
      {({ details, recalculation = details.installment, seller }) => (
        <>
          <Title size="large">{details.vehicleName}</Title>
          <Details details={financingFacts(details, recalculation, details)} />
          <Details title="Quem recebe" details={seller ? sellerFacts(seller) : []} />
        </>
      )}
    </ReadAndAccept>
  );
}
