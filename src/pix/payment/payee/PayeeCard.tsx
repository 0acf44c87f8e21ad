import { Card } from '@/design-system/components/card/Card';
import { Avatar, initials } from '@/design-system/components/icon/Avatar';
import { describeAccount, describeDocument, type Payee } from './payee';

/** Details of the recipient, so that the customer can check who gets the money. */
export function PayeeCard({ payee }: { payee: Payee }) {
  const { name, bank, account } = payee;
  const holder = [describeDocument(payee), bank].filter(Boolean).join(' · ');
  // An avatar without a label shows no texts at all. So if the bank knows no name, the next line takes its place.
  const [label, caption, description] = [name, holder, account && describeAccount(account)].filter(Boolean);
  return (
    <Card>
      <Avatar acronym={initials(name)} label={label} caption={caption} description={description} />
    </Card>
  );
}
