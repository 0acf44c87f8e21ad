/*
 * Asks for the due date, an optional last day of payment, and whether interest or discounts apply.
 * Answers go straight into the shared draft through change, so the screen holds no state of its
 * own. Submitting the form runs goOn, which stops if the two dates contradict each other and
 * otherwise moves the flow on with hasDueDate set.
 */
import { DateUtil } from '@/core/date';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { DayField } from '@/journeys/day/DayField';
import { bankDay } from '@/journeys/source';
import { registerCCKEvent } from '../../shared/tracking';
import { DAY } from '../shared/days';
import { Page } from '../shared/Page';
import { NEXT } from '../shared/words';
import { noConditions, RECEIVE_OPTIONS_CODES } from './draft';
import { type IssuingProps, useIssuing } from './flow';

const { INTEREST_RATE, DISCOUNT } = RECEIVE_OPTIONS_CODES;
/**
 * The ids double as the values by which checkedIds and onCheck read and write the two flags in the
 * draft.
 */
const OPTIONS = [
  {
    id: INTEREST_RATE,
    label: 'Incluir juros e multa',
    description: 'Para quem paga depois do vencimento',
    testID: 'interest-checkbox',
  },
  { id: DISCOUNT, label: 'Incluir descontos', description: 'Para quem paga antes', testID: 'discount-checkbox' },
];

/** Due date, last day of payment, and further conditions. */
export default function ChargeOptions(props: IssuingProps) {
  const { draft, change, next } = useIssuing(props);
  const { dueDate, chargeDeadlineDate: limit } = draft;
  // If either date is empty there is nothing to compare, so a charge without a limit passes. The
  // same day is allowed: due on 10/03/2025 with a limit of 10/03/2025 is accepted, a limit of
  // 09/03/2025 is not.
  const isAfterLimit = Boolean(dueDate && limit) && DateUtil.isAfter(dueDate, limit, DAY);

  function goOn() {
    // Leaves before next is called. The message for the customer is already at the deadline field,
    // which uses the same condition.
    if (isAfterLimit) return registerCCKEvent('RECEIVE_EXPIRATION', 'DUE_DATE_AFTER_LIMIT');
    if (!limit) registerCCKEvent('RECEIVE_EXPIRATION', 'NO_LIMIT_DATE');
    void next({ hasDueDate: true });
  }

  // Brings back the defaults rather than blanks: the limit returns to the one from noConditions,
  // and rates and discounts from later steps are reset too. A chosen payer stays.
  function clear() {
    change(noConditions());
    registerCCKEvent('RECEIVE_EXPIRATION', 'FIELD_CLEAN');
  }

  return (
    <Page title="Nova cobrança" next={{ label: NEXT }}>
      <ScreenForm onSubmit={goOn} onError={() => registerCCKEvent('RECEIVE_EXPIRATION', 'ADVANCE_NO_DUE_DATE')}>
        <Title>Quando a cobrança vence?</Title>
        <DayField
          name="dueDate"
          label="Vencimento"
          first={bankDay()}
          value={dueDate}
          missing="Informe a data de vencimento"
          onChange={(day) => change({ dueDate: day })}
        />
        <DayField
          name="deadline"
          label="Data limite (opcional)"
          hint={limit ? 'O último dia em que ela pode ser paga' : 'Ela pode ser paga a qualquer tempo'}
          first={dueDate || bankDay()}
          value={limit}
          error={isAfterLimit && 'A data limite não pode ser antes do vencimento'}
          onChange={(day) => change({ chargeDeadlineDate: day })}
        />
        {limit ? (
          <LinkNavigation size="small" label="Deixar sem data limite" onPress={() => change({ chargeDeadlineDate: '' })} />
        ) : null}
        <CheckboxGroup
          accessibilityLabel="Condições"
          options={OPTIONS}
          checkedIds={
            new Set([...(draft.interestRateAndFeeSelected ? [INTEREST_RATE] : []), ...(draft.discountSelected ? [DISCOUNT] : [])])
          }
          onCheck={(ids) => change({ interestRateAndFeeSelected: ids.has(INTEREST_RATE), discountSelected: ids.has(DISCOUNT) })}
        />
        <LinkNavigation size="small" label="Limpar tudo" onPress={clear} />
      </ScreenForm>
    </Page>
  );
}
