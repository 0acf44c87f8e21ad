import type { Given, ScreenName } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { askToLeave } from '../shared/askToLeave';
import type { CreditPageProps } from '../shared/CreditPage';
import { consultEnviroment } from './back-end/operations';
import { useUnsigned } from './confirmation/unsigned';
import { type Draft, proposalOf } from './draft';
import { contractingFlow } from './flow';

/** `useFlow` for the contracting screens. Pass `page` to `CreditPage`. */
export function useJourney<Params>(props: FlowProps<Params>, draftOf?: (params: NoInfer<Params>) => Draft) {
  const flow = useFlow(contractingFlow, props, draftOf);
  const { draft } = flow;
  // The summary of some proposals can be opened again from the credit centre.
  const isKept = useUnsigned(({ proposal }) => proposal?.deadline === draft.deadline);
  const page: Pick<CreditPageProps, 'button' | 'leave'> = {
    button: useCloudButton(draft),
    leave: draft.deadline && !isKept ? askToLeave : undefined,
  };
  // The flow adds the tracking.
  type Show = <Name extends ScreenName>(screen: Name, ...params: Given<Name, 'flow' | 'codeLine' | 'trackingOptions'>) => void;
  return { ...flow, page, show: flow.show as Show };
}

/** Shows the bank's testers which back end is in use. Customers never see this. */
function useCloudButton(draft: Draft): CreditPageProps['button'] {
  const { isCloud } = draft.backEnd;
  const { data } = useAnswer(consultEnviroment, undefined, { enabled: isCloud });
  if (!isCloud || !['D', 'H'].includes(data?.environment ?? '')) return undefined;
  const text = `Dados adicionais:\n${JSON.stringify(draft.line ? proposalOf(draft) : {})}`;
  return {
    iconProps: { name: 'cloud-download-mobile' },
    accessibilityLabel: 'Ícone indicador de fluxo Cloud',
    onPress: () => KovAlert.description(text, 'Utilizando fluxo Cloud'),
  };
}
