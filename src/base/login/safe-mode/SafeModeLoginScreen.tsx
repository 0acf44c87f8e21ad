import type { ScreenProps } from '@/core/navigation';
import LoginContainer from '../screen/LoginContainer';

/** Opened by the phone if the application starts in safe mode. */
export default function SafeModeLoginScreen({ navigation, route }: ScreenProps) {
  return <LoginContainer navigation={navigation} route={{ ...route, params: { safeMode: true } }} />;
}
