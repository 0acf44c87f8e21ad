/*
 * Serves two routes with one component: first the password of 6 digits, then the one of 8, and
 * after that the terms.
 */
import type { ScreenProps } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { withToken } from '../guided/access';
import { NewPasswordPage } from '../guided/NewPasswordPage';
import { judgePassword } from './operations';

/**
 * Any falsy result of run counts as a refusal, so a password without a positive answer isn't
 * accepted.
 */
const isAllowed = async (senha: string) => Boolean(await run(() => judgePassword(withToken({ senha }))));

export default function GuardixPasswordScreen({ navigation, route }: ScreenProps) {
  const page = { navigation, isAllowed };
  if (route.name === 'GuardixPassword6') return <NewPasswordPage {...page} length={6} next="GuardixPassword8" />;
  return <NewPasswordPage {...page} length={8} next="GuardixTermsScreen" />;
}
