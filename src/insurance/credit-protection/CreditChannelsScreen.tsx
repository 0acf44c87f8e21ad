/*
 * Shows the insurer's contact channels on the shared channels page, which gets `getContacts` as
 * its loader.
 */
import type { ScreenProps } from '@/core/navigation';
import { ChannelsPage } from '../channels/ChannelsPage';
import { getContacts } from './operations';

export default function CreditChannelsScreen({ navigation }: ScreenProps) {
  return <ChannelsPage navigation={navigation} load={getContacts} />;
}
