/*
 * Shows the success page for a proposal that the bank processes later, and adds a row for
 * following it. Pressing the row fetches the receipt and passes its texts on as a single one.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import type { FlowProps } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import LendingSuccess from '../contracting/LendingSuccess';
import { useJourney } from '../contracting/useJourney';
import { followProposal } from '../contracts/followUp';
import { reporting } from '../shared/events';
import { consultarComprovantesFgtsTeto } from './operations';

export default function FgtsCeilingResult(props: FlowProps) {
  const { draft } = useJourney(props);
  // Comes from `prepare` in `anticipate.ts`, which adds it to the reply to the signature. Without
  // it there is nothing to ask for, so the row is left out.
  const numeroProposta = draft.contract?.numeroProposta;
  async function follow(numeroProposta: number) {
    const receipt = await run(() => consultarComprovantesFgtsTeto({ numeroProposta }).catch(reporting('recuperar comprovante')));
    if (receipt) followProposal((receipt.textosComprovante ?? []).join('\n'), draft.line?.codigoLinhaCredito, props.navigation);
  }
  return (
    <LendingSuccess {...props} isProcessedLater>
      {numeroProposta !== undefined && (
        <NavigationLine
          label="Acompanhar proposta"
          prefixIconProps={{ name: 'ui-clock' }}
          onPress={() => void follow(numeroProposta)}
        />
      )}
    </LendingSuccess>
  );
}
