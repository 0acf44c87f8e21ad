import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Avatar } from '@/design-system/components/icon/Avatar';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';
import type { Payee } from '../payee';
import { describeWay } from './known';

interface Props {
  payee: Payee;
  /** What the customer calls them. */
  nickname?: string;
  onPress(): void;
  /** Stands beside the line. */
  action?: ReactNode;
}

/** Somebody to pay again. */
export const PayeeLine = ({ payee, nickname, onPress, action }: Props) => (
  <View style={styles.row}>
    <ContainerLine onPress={onPress} style={styles.fill}>
      <Avatar
        acronym={payee.name ? undefined : '#'}
        label={nickname || payee.name || 'Sem nome'}
        caption={[nickname && payee.name, describeWay(payee)].filter(Boolean).join('\n')}
        description={payee.key ? undefined : payee.bank}
        style={styles.fill}
      />
    </ContainerLine>
    {action}
  </View>
);

const styles = { row: { flexDirection: 'row', alignItems: 'center', gap: 12 }, fill: { flex: 1 } } as const;
