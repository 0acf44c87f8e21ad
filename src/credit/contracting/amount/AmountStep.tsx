/*
 * Asks how much the customer wants to borrow and finds the credit lines that lend this amount. The
 * route parameters fill the first draft, which then filters the bank's lines, and the range of the
 * remaining ones feeds the field's hint and check. Submitting stores the amount with its
 * candidates and settles the line if a single one is left. A separate button leads to raising a
 * limit.
 */
import { useAnswer } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountField } from '@/journeys/amounts/AmountField';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { openLimitTransfer, RAISE_LIMIT } from '../../limit-transfer/entry';
import { type CreditLine, isSameLine, NO_LIMIT } from '../../lines/line';
import { getCreditLinesForClient, type Limits } from '../../lines/operations';
import { CreditPage } from '../../shared/CreditPage';
import { withLine } from '../draft';
import { newDraft } from '../flow';
import { useJourney } from '../useJourney';
import { checkAmount, linesLending, lineToRaise, meantLines, openLines, rangeOf } from './offers';

/** Parameters from other areas that open this journey. */
interface Params {
  creditLineCodeToFilterOffers?: number;
  creditLine?: CreditLine;
  limits?: Limits;
  /** In reais. */
  valorSolicitado?: number;
  isCommingMenuCGIP?: boolean;
}

/**
 * A filter code that is missing, 0 or not numeric is falsy after `Number`, so the code of
 * `creditLine` applies instead. If both are absent, `onlyLine` stays undefined and the journey
 * offers new loans and payroll lines.
 */
const draftOf = ({ creditLineCodeToFilterOffers, creditLine, limits, valorSolicitado = 0, isCommingMenuCGIP }: Params) =>
  newDraft({
    onlyLine: Number(creditLineCodeToFilterOffers) || creditLine?.codigoLinhaCredito,
    line: creditLine,
    amount: Money.cents(valorSolicitado),
    limits,
    isCommingMenuCGIP,
  });

/**
 * Expects at least one candidate, and `checkAmount` rejects amounts that no line lends. With
 * several, the line is cleared explicitly, because the one chosen for an earlier amount may not
 * lend this one.
 */
const chooseAmong = ([first, ...others]: CreditLine[]) => (others.length === 0 ? withLine(first) : { line: undefined });

export default function AmountStep(props: FlowProps<Params>) {
  const { id, draft, next, page } = useJourney(props, draftOf);
  const query = useAnswer(getCreditLinesForClient);
  const all = query.data?.listaLinhaCredito ?? [];
  const lines = openLines(all, draft);
  const { least, most } = rangeOf(lines, draft);

  function submit(amount: Cents) {
    const candidates = linesLending(amount, lines, draft);
    // A line that still lends the new amount stays as it is: spreading false adds no `line` member
    // to the change.
    const keepsLine = draft.givenLine || candidates.some((line) => isSameLine(line, draft.line));
    void next({ amount, candidates, ...(!keepsLine && chooseAmong(candidates)) });
  }

  // If the journey was opened for one specific line, its limit can't be raised here.
  const raisable = draft.givenLine ? undefined : lineToRaise(meantLines(all, draft), draft);
  // Adhesion is asked for the line to be raised, since the draft may have no line yet or a
  // different one.
  const raiseLimit = (line: CreditLine) =>
    openLimitTransfer(line, () => draft.backEnd.adhesion({ ...draft, line }), props.navigation, id);

  // A line or an offer that the journey was opened with is enough, even if the bank lists no others.
  const canAsk = !query.isLoading && lines.length > 0;
  return (
    <CreditPage
      {...page}
      onSubmit={(_, { amount }) => canAsk && submit(amount)}
      progress={draft.beginsWithRefund ? 55 : 20}
      title="De quanto você precisa?"
      footer={canAsk && <Button label="Simular" onPressFormBehavior="submit" />}
    >
      {canAsk ? (
        <AmountField
          autoFocus
          name="amount"
          accessibilityLabel="Valor do empréstimo"
          initialValue={draft.amount}
          hint={Number.isFinite(most) ? `De ${writeMoney(least)} a ${writeMoney(most)}` : undefined}
          check={(amount) => checkAmount(amount, lines, draft)}
        />
      ) : (
        <Loaded query={query} what="o seu limite">
          {() => <Message {...NO_LIMIT} />}
        </Loaded>
      )}
      {raisable && <Button label={RAISE_LIMIT} kind="transparent" onPress={() => void raiseLimit(raisable)} />}
    </CreditPage>
  );
}
