/*
 * Draws a tab's title in large type with optional content below it, and hands the same text to
 * useReportedTitle, so both show one wording.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useReportedTitle } from '@/design-system/components/bar/useReportedTitle';
import { Title } from '@/design-system/components/text/Title';
import type { TabScreenProps } from './TabScreen';

interface Props extends Pick<TabScreenProps, 'screenTitle'> {
  children?: ReactNode;
}

/** A tab's heading. */
export function TabTitle({ screenTitle, children }: Props) {
  useReportedTitle(screenTitle);
  return (
    <View>
      <Title size="large">{screenTitle}</Title>
      {children}
    </View>
  );
}
