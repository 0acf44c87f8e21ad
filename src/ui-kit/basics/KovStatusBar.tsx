/*
 * Passes its three props straight on to React Native's `StatusBar`.
 */
import { StatusBar, type StatusBarProps } from 'react-native';

export function KovStatusBar(props: Pick<StatusBarProps, 'backgroundColor' | 'translucent' | 'barStyle'>) {
  return <StatusBar {...props} />;
}
