import { isOwnScreen } from '../actions/stack';
import { TemplateScreen, type TemplateScreenProps } from './TemplateScreen';

/**
 * All screens of a journey except the first. If a link or message opens this with its own description, the error screen appears.
 */
export default function Base({ navigation, route: { key, params } }: TemplateScreenProps) {
  const own = isOwnScreen(params) ? params : { journey: {}, journeyId: key, error: {} };
  return <TemplateScreen navigation={navigation} route={{ key, params: own }} />;
}
