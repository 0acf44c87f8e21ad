import { useMemo } from 'react';
import type { Journey, Navigation } from '@/core/records';
import { firstAddress } from '../actions/stack';
import { parseJsonParameters } from '../description/reading';
import { TemplateScreen } from './TemplateScreen';

/** The first screen of a journey. Links and messages lead here too, so of its parameters only the journey's name is taken. */
export default function Ostrel({ navigation, route }: { navigation: Navigation; route: { key: string; params?: Journey } }) {
  const { partnerName, serviceName, entryPoint, versionFlow, requestParams } = route.params ?? {};
  const params = useMemo(() => {
    const journey = { partnerName, serviceName, entryPoint, versionFlow, requestParams: parseJsonParameters(requestParams) };
    return { ...firstAddress(journey), journey, journeyId: route.key, firstScreen: true };
  }, [partnerName, serviceName, entryPoint, versionFlow, requestParams, route.key]);
  // Who navigates here while a journey is open gets this same route, with another journey.
  return <TemplateScreen key={JSON.stringify(params.journey)} navigation={navigation} route={{ key: route.key, params }} />;
}
