import { useMemo } from 'react';
import type { ScreenProps } from '@/core/navigation';
import type { TemplateJourney } from '@/core/records';
import { firstAddress } from '../actions/stack';
import { parseJsonParameters } from '../description/reading';
import { TemplateScreen } from './TemplateScreen';

/**
 * The first screen of a journey. It can be opened by links and messages, so only the journey's name is taken from the parameters.
 */
export default function Ostrel({ navigation, route }: ScreenProps<TemplateJourney>) {
  const { key = '' } = route;
  const { partner, partnerName, serviceName, entryPoint, versionFlow, requestParams } = route.params;
  const params = useMemo(() => {
    const names = { partner, partnerName, serviceName, entryPoint, versionFlow };
    const journey = { ...names, requestParams: parseJsonParameters(requestParams) };
    return { ...firstAddress(journey), journey, journeyId: key, firstScreen: true };
  }, [partner, partnerName, serviceName, entryPoint, versionFlow, requestParams, key]);
  // Navigating here while a journey is open reuses this route. The new key starts the other journey from the beginning.
  return <TemplateScreen key={JSON.stringify(params.journey)} navigation={navigation} route={{ key, params }} />;
}
