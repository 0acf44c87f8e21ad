import type { Navigation } from '@/core/navigation';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';

interface Props {
  navigation: Navigation;
  route: { params: Result };
}

/** How a purchase, a redemption or a reapplication has ended. The list of titles lies below it. */
export default function BondResultScreen({ navigation, route }: Props) {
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
