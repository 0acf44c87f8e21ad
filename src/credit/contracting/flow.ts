import { inPilot } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { defineFlow } from '@/journeys/flow/flow';
import { CreditPilots } from '../lines/codes';
import { traitsOf } from '../lines/registry';
import { classic } from './back-end/classic';
import { cloud } from './back-end/cloud';
import type { BackEnd } from './back-end/port';
import { type Draft, trackingOfDraft, withLine } from './draft';
import { steps } from './steps';

export const contractingFlow = defineFlow<Draft>({ steps, tracking: trackingOfDraft });

function backEndFor(codigoLinhaCredito?: number): BackEnd {
  const isInPilot = inPilot(CreditPilots.PILOT_CDC_ARQ_3) && !KovUser.isNaoCorrentista();
  return isInPilot && !traitsOf({ codigoLinhaCredito }).isClassicOnly ? cloud : classic;
}

let journeys = 0;

/** Creates a draft from what is already known. Without a line, the customer chooses among all lines that can lend the amount. */
export function newDraft(known: Partial<Draft> = {}): Draft {
  const { line, onlyLine = line?.codigoLinhaCredito } = known;
  return {
    id: ++journeys,
    amount: 0,
    backEnd: backEndFor(onlyLine),
    onlyLine,
    givenLine: line,
    ...(line && withLine(line)),
    ...known,
  };
}

/** Screens of the credit bundle must start contracting with this. It opens the first step that still has something to ask. */
export const beginContracting = (known: Partial<Draft>, navigation: Navigation) =>
  contractingFlow.begin(newDraft(known), navigation);
