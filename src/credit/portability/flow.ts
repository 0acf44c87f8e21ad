/*
 * Defines the steps for bringing a loan from another bank, and the draft they fill in.
 * `beginPorting` starts a draft with zero amounts, and each step's screen calls `usePorting` to
 * get the draft, the flow's controls and its page layout.
 */
import type { Navigation } from '@/core/navigation';
import { defineFlow, type FlowProps, useFlow } from '@/journeys/flow/flow';
import type { Step } from '@/journeys/flow/steps';
import { askToLeave } from '../shared/askToLeave';
import { trackingOf } from '../shared/events';
import { isOnPayroll, type Porting } from './draft';

/**
 * Consignor and debit answers belong to one credit line.
 */
const dependsOn = ({ line }: Porting) => line?.codigoLinhaCredito;

/**
 * Order matters: the consignor and margin steps need the chosen line, and choosing another bank
 * empties the contract number entered before.
 */
const steps: Step<Porting>[] = [
  { name: 'PortabilityChooseBank' },
  { name: 'PortabilityChooseLine' },
  { name: 'PortabilityConsignor', applies: isOnPayroll, dependsOn },
  { name: 'PortabilityMarginId', applies: isOnPayroll, dependsOn: ({ consignor }) => consignor?.numeroConvenio },
  { name: 'PortabilityContractNumber', dependsOn: ({ bank }) => bank?.codigoInstituicao },
  { name: 'PortabilityData', dependsOn: ({ bank }) => bank?.codigoInstituicao },
  { name: 'PortabilityProposal' },
  { name: 'PortabilityContactNumber' },
  { name: 'PortabilityDebitAuthorization', applies: (draft) => !isOnPayroll(draft), dependsOn },
  { name: 'PortabilityConfirmation' },
];

export const trackingOfPorting = ({ line }: Porting) => trackingOf(line?.codigoLinhaCredito);

const portingFlow = defineFlow<Porting>({ steps, tracking: trackingOfPorting });

/**
 * Keeps ids distinct when two drafts begin in the same millisecond.
 */
let begun = 0;

export const beginPorting = (navigation: Navigation) =>
  portingFlow.begin({ id: `${Date.now()}-${++begun}`, count: 0, instalment: 0, debt: 0 }, navigation);

/** Returns the flow's controls, plus `page` with the layout properties of the step. */
export function usePorting(props: FlowProps) {
  const flow = useFlow(portingFlow, props);
  // Step 0 of ten gives 10 percent.
  const progress = (((props.route.params.step ?? 0) + 1) / steps.length) * 100;
  // Leaving needs confirmation once a contract number exists.
  const leave = flow.draft.contractNumber ? askToLeave : undefined;
  return { ...flow, page: { heading: 'Portabilidade', progress, leave } };
}
