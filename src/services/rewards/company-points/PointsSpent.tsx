import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

type Props = ScreenProps<{ title: string; text: string; details: { label: string; value: string }[] }>;

export default function PointsSpent({ navigation, route: { params } }: Props) {
  const close = () => navigation.popToTop();
  return <ResultScreen {...params} next={{ label: 'Ver os pontos', onPress: close }} onClose={close} />;
}
