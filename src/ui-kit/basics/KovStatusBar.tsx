import { StatusBar, type StatusBarProps } from 'react-native';

/** Colours the phone's own bar while it is drawn. */
export function KovStatusBar(props: Pick<StatusBarProps, 'backgroundColor' | 'translucent' | 'barStyle'>) {
  return <StatusBar {...props} />;
}
