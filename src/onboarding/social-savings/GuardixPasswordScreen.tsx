import type { Navigation } from '@/core/navigation';
import { NewPasswordPage } from '../guided/NewPasswordPage';

export default function GuardixPasswordScreen({ navigation, route }: { navigation: Navigation; route: { name: string } }) {
  if (route.name === 'GuardixPassword6') return <NewPasswordPage navigation={navigation} length={6} next="GuardixPassword8" />;
  return <NewPasswordPage navigation={navigation} length={8} next="GuardixTermsScreen" />;
}
