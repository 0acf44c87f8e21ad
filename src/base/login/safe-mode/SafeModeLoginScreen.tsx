import type { Navigation } from '@/core/navigation';
import LoginContainer from '../screen/LoginContainer';

/** Opened by the phone if the application starts in safe mode. */
export default function SafeModeLoginScreen({ navigation }: { navigation: Navigation }) {
  return <LoginContainer navigation={navigation} route={{ params: { safeMode: true } }} />;
}
