import type { Navigation } from '@/core/navigation';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';

interface Props {
  navigation: Navigation;
  route: { params: Result };
}

/** The result of buying, redeeming or reinvesting. The list of bonds is open below it. */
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
