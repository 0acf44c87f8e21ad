import type { Navigation } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

interface Props {
  navigation: Navigation;
  route: { params: { title: string; text: string; details: { label: string; value: string }[] } };
}

export default function PointsSpent({ navigation, route: { params } }: Props) {
  const close = () => navigation.popToTop();
  return <ResultScreen navigation={navigation} {...params} next={{ label: 'Ver os pontos', onPress: close }} onClose={close} />;
}
