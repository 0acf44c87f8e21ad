import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { alertError, run } from '@/journeys/task/run';
import LendingSuccess from '../contracting/LendingSuccess';
import { useJourney } from '../contracting/useJourney';
import { reportError } from '../shared/events';
import { consultarComprovantesFgtsTeto } from './operations';

function tellFailure(failure: Error) {
  reportError('recuperar comprovante', failure);
  alertError(failure);
}

export default function FgtsCeilingResult(props: FlowProps) {
  const { draft, show } = useJourney(props);
  const numeroProposta = draft.contract?.numeroProposta;
  async function follow(numeroProposta: number) {
    const receipt = await run(() => consultarComprovantesFgtsTeto({ numeroProposta }), tellFailure);
    if (!receipt) return;
    show('ReceiptGeneric', {
      title: 'Acompanhe sua proposta',
      buttonLabel: 'COMPARTILHAR',
      hasSecondButton: true,
      secondButtonLabel: 'IR PARA O INÍCIO',
      receiptContent: (receipt.textosComprovante ?? []).join('\n'),
      actionSecondButton: goHome,
    });
  }
  return (
    <LendingSuccess {...props}>
      {numeroProposta !== undefined && (
        <NavigationLine
          chevron
          label="Acompanhar proposta"
          prefixIconProps={{ name: 'ui-clock' }}
          onPress={() => void follow(numeroProposta)}
        />
      )}
    </LendingSuccess>
  );
}
