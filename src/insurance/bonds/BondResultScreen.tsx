import type { ScreenProps } from '@/core/navigation';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';

/** The result of buying, redeeming or reinvesting. The list of bonds is open below it. */
export default function BondResultScreen({ navigation, route }: ScreenProps<Result>) {
  const close = () => navigation.navigate('CapTitlesScreen');
  return (
    <ResultScreen
      {...route.params}
      navigation={navigation}
      onClose={close}
      next={{ label: 'Ver meus títulos', onPress: close }}
    />
  );
}
