/*
 * Shows the result that the ordering screen passed in its params. Closing it returns to the first
 * screen of the stack.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';

type Props = ScreenProps<{ title: string; text: string; details: { label: string; value: string }[] }>;

export default function PointsSpent({ navigation, route: { params } }: Props) {
  return <ResultScreen {...params} next={{ label: 'Ver os pontos' }} onClose={() => navigation.popToTop()} />;
}
