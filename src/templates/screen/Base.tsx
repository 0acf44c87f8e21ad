import { isOwnScreen } from '../actions/stack';
import { TemplateScreen, type TemplateScreenProps } from './TemplateScreen';

/** A further screen of a journey. A link or a message that leads here with a description of its own gets the error screen. */
export default function Base({ navigation, route: { key, params } }: TemplateScreenProps) {
  const own = isOwnScreen(params) ? params : { journey: {}, journeyId: key, error: {} };
  return <TemplateScreen navigation={navigation} route={{ key, params: own }} />;
}
