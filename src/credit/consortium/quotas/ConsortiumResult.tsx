/*
 * Shows the outcome handed over under `customParam`; closing it resets the stack to the list of
 * quotas, so the finished order isn't left behind it.
 */
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { type ConsortiumProps, resetNavigation } from '../navigation';

export default function ConsortiumResult({ navigation, route }: ConsortiumProps<Omit<Result, 'next' | 'other'>>) {
  return (
    <ResultScreen
      {...route.params.customParam}
      next={{ label: 'Ver minhas cotas' }}
      onClose={() => resetNavigation(navigation, 'ConsortiumQuotas')}
    />
  );
}
