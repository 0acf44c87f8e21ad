import type { ScreenProps } from '@/core/navigation';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';

/** The screen itself knows where to go next. */
export type Shown = Omit<Result, 'next' | 'other'>;

/** The result of buying, redeeming or reinvesting. The list of bonds is open below it. */
export default function BondResultScreen({ navigation, route }: ScreenProps<Shown>) {
  const close = () => navigation.navigate('CapTitlesScreen');
  return <ResultScreen {...route.params} onClose={close} next={{ label: 'Ver meus títulos' }} />;
}
