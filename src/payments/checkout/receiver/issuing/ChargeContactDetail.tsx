/*
 * Shows the contact chosen as payer and, on continuing, puts it into the draft as the debtor.
 */
import { useAnswer } from '@/core/query';
import { Loaded } from '@/journeys/pages/Loaded';
import { ContactFacts } from '../contacts/ContactFacts';
import { loadContact } from '../contacts/contact';
import { Page } from '../shared/Page';
import { NEXT } from '../shared/words';
import { debtorOf } from './draft';
import { type IssuingProps, useIssuing } from './flow';

export default function ChargeContactDetail(props: IssuingProps) {
  const { draft, next } = useIssuing(props);
  const query = useAnswer(loadContact, draft.payerId ?? null);
  const { data: contact } = query;
  // The button appears only once the contact is loaded, because `debtorOf` needs the whole record
  // and not just the id.
  return (
    <Page title="Pagador" next={contact && { label: NEXT, onPress: () => void next({ debtor: debtorOf(contact) }) }}>
      <Loaded query={query}>{(loaded) => <ContactFacts contact={loaded} />}</Loaded>
    </Page>
  );
}
