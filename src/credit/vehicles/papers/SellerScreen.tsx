/*
 * Collects the seller and the account that will be paid. `submit` checks the form, looks up the
 * holder's name and lets the customer confirm it; `confirm` saves the account; `goOn` opens what
 * the proposal needs next. They are separate so that another try starts at the step that failed,
 * without repeating the questions before it.
 */
import type { ScreenProps } from '@/core/navigation';
import { optional } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { Note } from '@/journeys/pages/Note';
import { alertError, run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { type Tracked, trackingOf } from '../../shared/events';
import { SellerFields } from '../../shared/seller/SellerFields';
import { isRightSeller, readSellerForm, type Seller, type SellerAccount, type SellerForm } from '../../shared/seller/seller';
import { loadProposal } from '../follow-up/proposal';
import { postSeller } from '../operations';
import type { ProposalDetails } from '../records';
import { openPapers } from './routes';
import { findSellerBanks, findSellerName, useSellerDraft } from './seller';

export default function SellerScreen({
  navigation,
  route,
}: ScreenProps<{ proposal: ProposalDetails; seller?: Seller } & Tracked>) {
  const { proposal, seller, codeLine } = route.params;
  const { proposalNumber } = proposal;
  const { draft, change } = useSellerDraft(proposalNumber, seller);

  function goOn(now: ProposalDetails) {
    // Decided on the details loaded after saving, because the proposal in the route's parameters
    // may be older than the request for documents. Both branches replace this screen, so going
    // back doesn't lead to a form that has already been sent.
    if (now.documentResend) openPapers(now, navigation, 'replace');
    else navigation.replace('VehicleCreditResult', { sent: 'seller', proposal: now, ...trackingOf(codeLine) });
  }

  /** Returns what the proposal needs next. The account has been saved, even if that can't be loaded. */
  async function save(account: SellerAccount) {
    // Not wrapped in `optional`, unlike the loading below: a refused account must reach `run`,
    // which then offers another try.
    await postSeller({ proposalNumber, ...account });
    return (await optional(loadProposal(proposal)))?.details ?? proposal;
  }

  async function confirm(account: SellerAccount) {
    // Another try may save the same account twice, which does no harm because a new seller
    // replaces the earlier one.
    const now = await run(() => save(account), { again: () => void confirm(account), leave: navigation.goBack });
    if (now) goOn(now);
  }

  async function submit(form: SellerForm) {
    const account = readSellerForm(form);
    // `readSellerForm` returns either the account or, as a string, the message about what is wrong
    // with the form.
    if (typeof account === 'string') return alertError(account);
    const holder = await run(() => findSellerName(account.document), { again: () => void submit(form) });
    if (!holder) return;
    // If the customer doesn't recognise the holder's name, it ends here and nothing has been
    // saved.
    if (await isRightSeller(holder.name, account)) await confirm(account);
  }

  return (
    <CreditPage
      heading={`Proposta ${proposalNumber}`}
      title="Quem vende o veículo?"
      text="A conta precisa estar no nome do vendedor."
      onSubmit={(values) => void submit(values as unknown as SellerForm)}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      {proposal.reason ? <Note>{proposal.reason}</Note> : null}
      <SellerFields draft={draft} onChange={change} onlyShops={proposal.isNewVehicle} otherBanks={findSellerBanks} />
    </CreditPage>
  );
}
