import { useMemo } from 'react';
import type { Journey, Navigation } from '@/core/records';
import { firstAddress } from '../actions/stack';
import { parseJsonParameters } from '../description/reading';
import { TemplateScreen } from './TemplateScreen';

/**
 * The first screen of a journey. It can be opened by links and messages, so only the journey's name is taken from the parameters.
 */
export default function Ostrel({ navigation, route }: { navigation: Navigation; route: { key: string; params?: Journey } }) {
  const { partnerName, serviceName, entryPoint, versionFlow, requestParams } = route.params ?? {};
  const params = useMemo(() => {
    const journey = { partnerName, serviceName, entryPoint, versionFlow, requestParams: parseJsonParameters(requestParams) };
    return { ...firstAddress(journey), journey, journeyId: route.key, firstScreen: true };
  }, [partnerName, serviceName, entryPoint, versionFlow, requestParams, route.key]);
  // Navigating here while a journey is open reuses this route. The new key starts the other journey from the beginning.
  return <TemplateScreen key={JSON.stringify(params.journey)} navigation={navigation} route={{ key: route.key, params }} />;
}
