/*
 * Receives, for each kind, the limits that were sent together with the bank's answer, and turns
 * them into one headline and a line per limit. The answer applies to a whole kind, so isRaise is
 * needed to tell the increases from the reductions in it.
 */
import type { ScreenProps } from '@/core/navigation';
import { CardRows } from '@/journeys/pages/CardRows';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { LimitLine } from './LimitLine';
import { cellsOf, getSubtitle, isPending, isRaise, KINDS } from './limits';
import type { ByKind, ChangeResult, Limits } from './operations';

/** The requested changes with the bank's answer. */
type Props = ScreenProps<ByKind<Limits & ChangeResult>>;

/** Shows which changes are already valid and which ones are pending. */
export default function PixLimitsRequestResult({ navigation, route: { params } }: Props) {
  const waits = KINDS.some(({ name }) => isPending(params[name]));
  // In a waiting kind, a raise from R$ 100 to R$ 500 shows 100 with 500 pending, while a reduction
  // from 100 to 50 shows 50 as the current limit, because it is valid at once.
  return (
    <ResultScreen
      kind={waits ? 'waiting' : 'done'}
      title={waits ? 'Falta confirmar o aumento' : 'Limites alterados'}
      text={getSubtitle(params)}
      next={{ label: 'Ver meus limites' }}
      onClose={() => navigation.goBack()}
    >
      {KINDS.map(({ name, title }) => (
        <CardRows key={name} title={title}>
          {cellsOf(params[name]).map((cell) =>
            isPending(params[name]) && isRaise(cell) ? (
              <LimitLine key={cell.id} label={cell.label} current={cell.current} pending={cell.wanted} />
            ) : (
              <LimitLine key={cell.id} label={cell.label} current={cell.wanted} />
            ),
          )}
        </CardRows>
      ))}
    </ResultScreen>
  );
}
