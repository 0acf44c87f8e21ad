import { hasSearchScreen, type TabScreenProps } from '@/base/tabs';
import SearchScreen from './search/SearchScreen';
import MenuVoiceAssistant from './voice/MenuVoiceAssistant';

/** Some customers have a search, others the voice assistant. */
export default (props: TabScreenProps) => (hasSearchScreen() ? <SearchScreen {...props} /> : <MenuVoiceAssistant {...props} />);
