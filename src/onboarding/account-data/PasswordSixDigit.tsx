/*
 * Asks for the six-digit password, has the bank judge it through `isAllowed` and leads on to the
 * eight-digit one.
 */
import type { ScreenProps } from '@/core/navigation';
import { NewPasswordPage } from '../guided/NewPasswordPage';
import { isAllowed } from './isAllowed';

export default function PasswordSixDigit({ navigation }: ScreenProps) {
  return (
    <NewPasswordPage
      navigation={navigation}
      length={6}
      isAllowed={(typed) => isAllowed(typed, navigation)}
      next="PasswordEightDigit"
    />
  );
}
