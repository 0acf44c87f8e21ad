import type { ScreenProps } from '@/core/navigation';
import { ServedPage } from './ServedPage';
import { readTemplate, type WireScreen } from './template';

/** Shows a screen whose description came with that of the previous screen. */
export default function InsuranceServedScreen({ navigation, route }: ScreenProps<{ template: WireScreen }>) {
  const query = { data: readTemplate(route.params.template), error: null, refetch() {} };
  return <ServedPage navigation={navigation} query={query} heading="Seguro" />;
}
