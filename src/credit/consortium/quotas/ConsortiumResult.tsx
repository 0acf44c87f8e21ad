import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { type ConsortiumProps, resetNavigation } from '../navigation';

export default function ConsortiumResult({ navigation, route }: ConsortiumProps<Omit<Result, 'next' | 'other'>>) {
  const leave = () => resetNavigation(navigation, 'ConsortiumQuotas');
  return <ResultScreen {...route.params.customParam} next={{ label: 'Ver minhas cotas', onPress: leave }} onClose={leave} />;
}
