import { Card } from '@/design-system/components/card/Card';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { describeAccount, describeDocument, type Payee } from './payee';

/** Details of the recipient, so that the customer can check who gets the money. */
export const PayeeCard = ({ payee }: { payee: Payee }) => (
  <Card>
    <Avatar
      label={payee.name}
      caption={[describeDocument(payee), payee.bank].filter(Boolean).join(' · ')}
      description={payee.account && describeAccount(payee.account)}
    />
  </Card>
);
