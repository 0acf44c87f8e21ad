import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Title } from '@/design-system/components/text/Title';
import type { TabScreenProps } from './TabScreen';

interface Props extends Pick<TabScreenProps, 'screenTitle'> {
  children?: ReactNode;
}

/** A tab's heading. */
export const TabTitle = ({ screenTitle, children }: Props) => (
  <View>
    <Title size="large">{screenTitle}</Title>
    {children}
  </View>
);
