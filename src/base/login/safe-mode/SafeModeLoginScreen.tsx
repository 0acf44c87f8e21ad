import type { Navigation } from '@/core/navigation';
import LoginContainer from '../screen/LoginContainer';

/** For a phone that starts the application in its safe mode. */
export default function SafeModeLoginScreen({ navigation }: { navigation: Navigation }) {
  return <LoginContainer navigation={navigation} route={{ params: { safeMode: true } }} />;
}
