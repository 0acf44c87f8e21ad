/*
 * Opens the shared contacts screen for e-mails, passing the navigation along.
 */
import type { ScreenProps } from '@/core/navigation';
import { ContactsScreen } from './ContactsScreen';

export default ({ navigation }: ScreenProps) => <ContactsScreen navigation={navigation} tipo="email" />;
