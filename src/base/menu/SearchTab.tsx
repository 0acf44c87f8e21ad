import { hasSearchScreen, type TabScreenProps } from '@/base/tabs';
import SearchScreen from './search/SearchScreen';
import MenuVoiceAssistant from './voice/MenuVoiceAssistant';

/** What the search tab holds depends on the customer. */
export default (props: TabScreenProps) => (hasSearchScreen() ? <SearchScreen {...props} /> : <MenuVoiceAssistant {...props} />);
