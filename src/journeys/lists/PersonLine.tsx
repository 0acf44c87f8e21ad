import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Avatar, type AvatarPropsType } from '@/design-system/components/icon/Avatar';
import { ContainerLine } from '@/design-system/components/line/ContainerLine';

interface Props extends Pick<AvatarPropsType, 'source' | 'acronym' | 'label' | 'caption' | 'description'> {
  onPress(): void;
  /** An element next to the line. */
  action?: ReactNode;
}

/** A person in a list. */
export const PersonLine = ({ onPress, action, ...person }: Props) => (
  <View style={styles.row}>
    <ContainerLine onPress={onPress} style={styles.fill}>
      <Avatar {...person} style={styles.fill} />
    </ContainerLine>
    {action}
  </View>
);

const styles = { row: { flexDirection: 'row', alignItems: 'center', gap: 12 }, fill: { flex: 1 } } as const;
