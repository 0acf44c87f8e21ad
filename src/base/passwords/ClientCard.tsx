import { Card } from '@/design-system/components/card/Card';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { describeClient } from './client';
import type { AccountChallenge, ClientParameters } from './operations';

/** Shows whose password is being changed. */
export const ClientCard = ({ client, challenge }: { client: ClientParameters; challenge: AccountChallenge }) => (
  <Card>
    <Avatar isOwn label={challenge.nomeCliente} description={describeClient(client)} />
  </Card>
);
