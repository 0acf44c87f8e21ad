/*
 * Confirms that the refund has been scheduled, with its amount, expected day and destination. The
 * draft is built from the refund that the confirmation screen passes on, whose data becomes the
 * draft's destination; closing this screen closes the whole bundle.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { inReais } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { describeDestination } from './destinations';
import { refundFlow } from './flow';
import type { Refund, SchedulingData } from './operations';

type Props = FlowProps<{ refund?: Refund & { data: SchedulingData; value: SchedulingData } }>;

export default function RefundSuccess(props: Props) {
  const { draft } = useFlow(refundFlow, props, ({ refund }) => ({ refund, data: refund?.data }));
  // Without a refund both values are undefined, and the screen gets neither amount nor text.
  const { valorRestituicao: amount, dataPrevistaPagamento: day } = draft.refund ?? {};
  const close = () => KovBundleNavigation.closeBundle();
  return (
    <ResultScreen
      title="Restituição agendada"
      amount={amount === undefined ? undefined : inReais(amount)}
      text={day && `O dinheiro deve chegar em ${day}.`}
      details={describeDestination(draft)}
      onClose={close}
    />
  );
}
