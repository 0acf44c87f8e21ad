/*
 * Opens the contacts screen with its kind fixed to phones.
 */
import type { Navigation } from '@/core/navigation';
import { ContactsScreen } from './ContactsScreen';

export default ({ navigation }: { navigation: Navigation }) => <ContactsScreen navigation={navigation} tipo="telefone" />;
