/*
 * Asks for the eight-digit password, has the bank judge it through `isAllowed` and names the terms
 * as next step.
 */
import type { ScreenProps } from '@/core/navigation';
import { NewPasswordPage } from '../guided/NewPasswordPage';
import { isAllowed } from './isAllowed';

export default function PasswordEightDigit({ navigation }: ScreenProps) {
  return (
    <NewPasswordPage navigation={navigation} length={8} isAllowed={(typed) => isAllowed(typed, navigation)} next="AccountTerms" />
  );
}
