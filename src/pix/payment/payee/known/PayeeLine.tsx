import type { ReactNode } from 'react';
import { PersonLine } from '@/journeys/lists/PersonLine';
import type { Payee } from '../payee';
import { describeWay } from './known';

interface Props {
  payee: Payee;
  /** The name given by the customer. */
  nickname?: string;
  onPress(): void;
  /** An element next to the line. */
  action?: ReactNode;
}

/** A previous recipient. */
export const PayeeLine = ({ payee, nickname, ...line }: Props) => (
  <PersonLine
    {...line}
    acronym={payee.name ? undefined : '#'}
    label={nickname || payee.name || 'Sem nome'}
    caption={[nickname && payee.name, describeWay(payee)].filter(Boolean).join('\n')}
    description={payee.key ? undefined : payee.bank}
  />
);
