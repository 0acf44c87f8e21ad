import type { ScreenProps } from '@/core/navigation';
import { NewPasswordPage } from '../guided/NewPasswordPage';

export default function GuardixPasswordScreen({ navigation, route }: ScreenProps) {
  if (route.name === 'GuardixPassword6') return <NewPasswordPage navigation={navigation} length={6} next="GuardixPassword8" />;
  return <NewPasswordPage navigation={navigation} length={8} next="GuardixTermsScreen" />;
}
