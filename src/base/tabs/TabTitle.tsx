import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Title } from '@/design-system/components/text/Title';
import type { TabScreenProps } from './TabScreen';

interface Props extends Pick<TabScreenProps, 'screenTitle' | 'accessibilityFocusCallback'> {
  children?: ReactNode;
}

/** A tab's heading. With a screen reader, the tab starts here. */
export const TabTitle = ({ screenTitle, accessibilityFocusCallback, children }: Props) => (
  <View ref={(heading) => void (heading && accessibilityFocusCallback(screenTitle, heading))}>
    <Title size="large">{screenTitle}</Title>
    {children}
  </View>
);
