/*
 * Offers the featured terms of the simulation as radio buttons and moves on with the chosen one.
 * The simulation is asked for the current draft, so a new date or amount leads to new terms, and
 * the bank may answer with a different amount, which is announced and shown in place of the
 * requested one. On submit, withTerm gathers the term, the token, the amount and the insurance
 * plans, and these changes go to the next step together. A term picked on the full list comes back
 * through the draft.
 */
import { useEffect } from 'react';
import type { ScreenFor } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { type Cents, writeMoney } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { tell } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError, run } from '@/journeys/task/run';
import { type Family, isOfFamily, traitsOf } from '../../lines/registry';
import { CreditPage } from '../../shared/CreditPage';
import { type Deadline, featuredTerms, monthly, termOption } from '../../shared/figures';
import { useJourney } from '../useJourney';
import { FirstDueField, useCurrentLine } from './FirstDueField';
import { isFixedDate } from './firstDue';
import { recalculated, simulate, useFirstMonth, withTerm } from './simulation';

/**
 * Route names of the full list for the families that have their own. Other families fall back to
 * AccountHolderAllInstallments, and all three names open the same screen.
 */
const ALL_TERMS: Partial<Record<Family, ScreenFor>> = {
  accessibility: 'AccessibilityModalitiesAllQuotas',
  modality: 'CdcModalitiesMoreDeadLines',
};

/**
 * The number of instalments identifies a term, so it must be unique within a list. Without a term
 * the id is empty and matches no option.
 */
const idOf = (term?: Deadline) => String(term?.quantidadeParcela ?? '');

const tellRecalculated = (amount: Cents) =>
  tell({
    title: 'Ajustamos o valor do empréstimo',
    text: `Nestas condições podemos emprestar ${writeMoney(amount)}. As parcelas já consideram este valor.`,
  });

/** The customer chooses the number of instalments. When financing goods, also the date. */
export default function TermStep(props: FlowProps) {
  const { draft, change, next, page, show } = useJourney(props);
  const line = useCurrentLine(draft, change);
  const isForGoods = isOfFamily(line, 'accessibility');
  const missing = isForGoods
    ? 'É necessário escolher um prazo antes de continuar'
    : 'É necessário selecionar uma opção para continuar.';
  // Only an exact maximum of 1 counts as a single payment. A line without a maximum is worded as a
  // loan in instalments.
  const isOnce = line.quantidadeMaximoParcela === 1;
  const query = useAnswer(simulate, draft);
  // Asks the bank only if the draft has no full date, and needs a term from the simulation to do
  // so. Until the month is known the text shows '-'.
  const firstMonth = useFirstMonth(draft, query.data);

  const newValue = recalculated(query.data);
  // Once withTerm's amount is in the draft, both values are equal and the customer isn't told
  // again on returning to this step. A request of 500000 cents answered with 450000 is news; a
  // draft that already holds 450000 is not.
  const isNews = newValue !== undefined && newValue !== draft.amount;
  useEffect(() => void (isNews && tellRecalculated(newValue)), [isNews, newValue]);

  const featured = featuredTerms(query.data?.listaPrazo);
  // Terms are matched by number of instalments, not by object, since a new simulation brings new
  // objects. The match is the featured object, so its instalment value is the one from the current
  // answer.
  const chosen = featured.find((term) => featured.length === 1 || idOf(term) === idOf(draft.deadline)) ?? draft.deadline;
  // A term chosen from the full list is added to the short one.
  const terms = chosen && !featured.includes(chosen) ? [chosen, ...featured] : featured;
  // A line without a maximum counts as unlimited, so the button appears as soon as there are
  // terms. With a maximum of 1 and one featured term, 1 > 1 is false and the button stays away.
  const hasMore = terms.length > 0 && (line.quantidadeMaximoParcela ?? Infinity) > featured.length;

  async function takeTerm() {
    // Keeps the answer that was on screen at the press, so the token and the amount come from the
    // same simulation even if the query changes during the wait.
    const simulation = query.data;
    if (!simulation || !chosen) return;
    const term = await run(() => withTerm(draft, simulation, chosen));
    if (!term) return;
    // The plans among these changes decide whether the insurance step applies, so they have to
    // reach the flow together with the move forward.
    const goOn = () => void next(term.changes);
    // The loan doesn't depend on the insurance.
    if (term.failure) alertError(term.failure, { title: 'Seu empréstimo segue sem seguro', leave: goOn });
    else goOn();
  }

  return (
    <CreditPage
      {...page}
      progress={60}
      title={isOnce ? 'Você paga de uma só vez' : 'Em quantas parcelas você quer pagar?'}
      text={`${writeMoney(newValue ?? draft.amount)} · ${isOnce ? '' : 'primeiro '}vencimento em ${draft.firstDue ?? firstMonth}`}
      footer={terms.length > 0 && <Button label="Continuar" onPressFormBehavior="submit" />}
      onSubmit={takeTerm}
      onError={() => alertError(isForGoods && !draft.dueDay ? 'É necessário informar a data antes de continuar' : missing)}
    >
      {isForGoods && !isFixedDate(line) && <FirstDueField line={line} draft={draft} onChange={change} />}
      <Loaded
        query={query}
        alert={{ leave: props.navigation.goBack }}
        listIn={() => terms}
        empty={{ title: 'Não há prazos para este valor', action: { label: 'Mudar valor ou data' } }}
      >
        {() => (
          <RadioButtonGroup
            accessibilityLabel="Prazo e juros"
            missing={missing}
            options={terms.map((term) => ({
              id: idOf(term),
              ...termOption(term),
              description: monthly(term.percentualJuroMensal),
            }))}
            selectedId={idOf(chosen)}
            onSelect={(id) => change({ deadline: terms.find((term) => idOf(term) === id) })}
          />
        )}
      </Loaded>
      {hasMore && (
        <Button
          kind="transparent"
          label="Ver todos os prazos"
          onPress={() => show(ALL_TERMS[traitsOf(line).family] ?? 'AccountHolderAllInstallments')}
        />
      )}
    </CreditPage>
  );
}
