import type { Navigation } from '@/core/navigation';
import { ServedPage } from './ServedPage';
import { readTemplate, type WireScreen } from './template';

interface Props {
  navigation: Navigation;
  route: { params: { template: WireScreen } };
}

/** A description that another one has brought along. */
export default function InsuranceServedScreen({ navigation, route }: Props) {
  const query = { data: readTemplate(route.params.template), error: null, refetch() {} };
  return <ServedPage navigation={navigation} query={query} heading="Seguro" />;
}
