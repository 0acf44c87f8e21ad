import type { Navigation } from '@/core/navigation';
import { ChannelsPage } from '../channels/ChannelsPage';
import { getContactsList } from './operations';

export default function ProtectionChannelsScreen({ navigation }: { navigation: Navigation }) {
  return <ChannelsPage navigation={navigation} product="protection" load={() => getContactsList()} />;
}
