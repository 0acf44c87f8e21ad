/*
 * Lists the unpaid instalments for account holders and passes the chosen ones on to the flow's
 * next step. Selection, order and total are handled by InstalmentChoice; this screen supplies the
 * query and decides how a row looks with and without a checkbox.
 */
import { withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { inReais } from '@/core/text';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { TabularRows } from '@/design-system/components/line/TabularLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { CheckLine } from '../../shared/CheckLine';
import { keyOf } from '../draft';
import { repaymentFlow } from '../flow';
import { loadList } from '../operations';
import { isLate } from '../standing';
import { InstalmentChoice } from './InstalmentChoice';

/** Account holders choose the instalments to pay early. */
export default function AdvanceInstallmentsScreen(props: FlowProps) {
  const { draft, next } = useFlow(repaymentFlow, props);
  const query = useAnswer(loadList, keyOf(draft));
  // Load errors are reported by this alert, which is given goBack as the way to leave. That is why
  // the query goes to InstalmentChoice with its error set to null.
  useErrorAlert(query.error, { title: 'Erro ao obter lista das parcelas', leave: props.navigation.goBack });
  return (
    <InstalmentChoice
      draft={draft}
      query={{ ...query, error: null }}
      action="Continuar"
      onPick={(picked) => void next(picked)}
      renderRow={(parcel, count, mark) => {
        const { valorParcelaOriginal: original, valorParcelaAtualizado: today } = parcel;
        // A missing or zero original value falls back to today's price.
        if (!mark) return <SimpleLine label={`${parcel.numeroParcela} DE ${count}`} value={inReais(original || today)} />;
        // The old price appears beside this date only if it differs from today's.
        const due = `${isLate(parcel) ? 'Vencida em ' : ''}${withSlashes(parcel.dataVencimentoParcela)}`;
        return (
          <CheckLine {...mark} label={`${parcel.numeroParcela} de ${count}`} value={inReais(today)}>
            <TabularRows lines={[{ description: due, value: original && original !== today ? `de ${inReais(original)}` : '' }]} />
          </CheckLine>
        );
      }}
    />
  );
}
