import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Button, type ButtonPropsType } from '@/design-system/components/press/Button';
import { useCCKTracking } from './tracking';

/** A button at the foot of a screen. Where touches are reported, it goes by its label, less any amount in that. */
export function TrackedButton({ onPress, ...button }: ButtonPropsType) {
  const withTracking = useCCKTracking(useContext(NavigationRouteContext)?.name ?? '');
  return <Button {...button} width="auto" onPress={withTracking(button.label.replace(/\sR\$.*/, ''), 'BUTTON', onPress)} />;
}
