/*
 * Confirms the order with the plan handed over in the route's parameters, so it makes no request
 * of its own. Closing it goes back.
 */
import type { ScreenProps } from '@/core/navigation';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import type { ContractFlowData } from './operations';
import { planDetails } from './plan';

export default ({ navigation, route }: ScreenProps<{ contractflowData: ContractFlowData }>) => (
  <ResultScreen
    title="Tag contratada"
    text="Quando ela chegar, cole no para-brisa e já pode usar."
    details={planDetails(route.params.contractflowData)}
    onClose={() => navigation.goBack()}
  />
);
