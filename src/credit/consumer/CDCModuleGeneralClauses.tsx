/*
 * Shows the general clauses as a step of the consumer credit flow and moves on once they are
 * accepted, adding nothing to the draft.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { GeneralClauses } from '../authorisation/GeneralClauses';
import { consumerCreditFlow } from './flow';
import { CdcModuleTexts } from './texts';

export default function CDCModuleGeneralClauses(props: FlowProps) {
  const { next } = useFlow(consumerCreditFlow, props);
  return <GeneralClauses navigation={props.navigation} heading={CdcModuleTexts.heading} onAccepted={() => void next()} />;
}
