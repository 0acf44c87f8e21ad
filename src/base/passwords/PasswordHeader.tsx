/*
 * Draws the header of the password screens, with a cross that leaves them through
 * `closePasswordCentral`; with `closes` set to false, no button is passed and the arrow remains.
 */
import type { Navigation } from '@/core/navigation';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { closePasswordCentral } from './closePasswordCentral';

interface Props {
  navigation: Navigation;
  title: string;
  /** Set it to false if the arrow is enough. */
  closes?: boolean;
}

export function PasswordHeader({ navigation, title, closes = true }: Props) {
  const close = { imageName: 'close', accessibilityLabel: 'Fechar', onPress: () => closePasswordCentral(navigation) };
  return <KovNavigationHeader title={title} navigation={navigation} rightButtons={closes && close} />;
}
