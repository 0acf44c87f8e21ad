import { type Given, type ScreenName, unchecked } from '@/core/navigation';
import { kit } from '@/core/ports';
import { useAnswer } from '@/core/query';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import type { CreditPageProps } from '../shared/CreditPage';
import { consultEnviroment } from './back-end/operations';
import { type Draft, proposalOf, trackingOfDraft } from './draft';
import { contractingFlow } from './flow';

/** `useFlow` for the contracting screens. Pass `page` to `CreditPage`. `show` opens a screen outside the usual steps. */
export function useJourney<Params>(props: FlowProps<Params>, draftOf?: (params: NoInfer<Params>) => Draft) {
  const flow = useFlow(contractingFlow, props, draftOf);
  const { draft } = flow;
  const page: Pick<CreditPageProps, 'button'> = { button: useCloudButton(draft) };
  const show = <Name extends ScreenName>(screen: Name, ...[params]: Given<Name, 'flow' | 'codeLine' | 'trackingOptions'>) =>
    unchecked(props.navigation).navigate(screen, { flow: flow.id, ...trackingOfDraft(draft), ...params });
  return { ...flow, page, show };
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
    onPress: () => kit().KovAlert.description(text, 'Utilizando fluxo Cloud'),
  };
}
