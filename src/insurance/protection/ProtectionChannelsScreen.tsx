import { ChannelsPage } from '../channels/ChannelsPage';
import { getContactsList } from './operations';

const ProtectionChannelsScreen = () => <ChannelsPage product="protection" load={() => getContactsList()} />;
export default ProtectionChannelsScreen;
