import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Button, type ButtonPropsType } from '@/design-system/components/press/Button';
import { useCCKTracking } from './tracking';

/** A button at the bottom of a screen. Presses are reported with its label, but without any amount in it. */
export function TrackedButton({ onPress, ...button }: ButtonPropsType) {
  const withTracking = useCCKTracking(useContext(NavigationRouteContext)?.name ?? '');
  return <Button {...button} onPress={withTracking(button.label.replace(/\sR\$.*/, ''), 'BUTTON', onPress)} />;
}
