/*
 * Gives the shared channels page the protection plan's own contacts request as its loader.
 */
import type { ScreenProps } from '@/core/navigation';
import { ChannelsPage } from '../channels/ChannelsPage';
import { getContactsList } from './operations';

export default function ProtectionChannelsScreen({ navigation }: ScreenProps) {
  return <ChannelsPage navigation={navigation} load={getContactsList} />;
}
