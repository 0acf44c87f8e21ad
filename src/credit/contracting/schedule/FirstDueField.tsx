import { useEffect } from 'react';
import { DateUtil, withSlashes } from '@/core/date';
import { useAnswer } from '@/core/query';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { DayField } from '@/journeys/day/DayField';
import { DayPicker } from '@/journeys/day/DayPicker';
import { GracePeriodType } from '../../lines/codes';
import { type CreditLine, isSameLine } from '../../lines/line';
import { getCreditLinesForClient } from '../../lines/operations';
import { isOfFamily } from '../../lines/registry';
import { type Draft, lineOf } from '../draft';
import { choosesDayOnly, dueOn, getDuePeriod, initialDue } from './firstDue';

const label = 'Vencimento da primeira parcela';
const missing = 'Selecione a data do vencimento da primeira parcela.';

/**
 * The earliest date is another one every day, also while the customer is thinking about the loan. Replaces it if it has passed.
 * Other dates stay: the bank itself sets the day of some lines, and a project's instalments were calculated before this flow began.
 */
export function useCurrentLine(draft: Draft, onChange: (change: Partial<Draft>) => void): CreditLine {
  const known = lineOf(draft);
  const { data } = useAnswer(getCreditLinesForClient);
  const line = data?.listaLinhaCredito.find((each) => isSameLine(each, known)) ?? known;
  const { dataMinimoPrimeiroParcela: earliest } = line;
  const isChosenHere = !choosesDayOnly(line) && !isOfFamily(line, 'modality');
  const isTooEarly = Boolean(
    isChosenHere && draft.firstDue && earliest && DateUtil.newDate(draft.firstDue) < DateUtil.newDate(earliest),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the chosen date is no longer possible
  useEffect(() => void (isTooEarly && onChange({ ...initialDue(line), deadline: undefined })), [isTooEarly]);
  return line;
}

interface Props {
  line: CreditLine;
  draft: Draft;
  onChange(change: Partial<Draft>): void;
}

/** Asks for the part of the first due date that the customer may choose: the day, the month or both. */
export function FirstDueField({ line, draft, onChange }: Props) {
  // Instalments depend on the date, so the chosen term is reset.
  const change = (due: Partial<Draft>) => onChange({ ...due, deadline: undefined });

  if (choosesDayOnly(line)) {
    const field = { label: 'Dia do vencimento', hint: 'Selecione o dia do vencimento', missing };
    return <DayPicker {...field} value={draft.dueDay} onChange={(dueDay) => change({ dueDay })} />;
  }
  if (line.codigoTipoCarencia === GracePeriodType.MM_AAAA) {
    const months = getDuePeriod(line).map((due) => ({
      id: DateUtil.format(due),
      label: DateUtil.format(due, 'MM/YYYY'),
    }));
    return (
      <SelectField
        label={label}
        missing={missing}
        selectionLabel="Selecione uma data"
        hint={`Escolha entre os meses ${months[0]?.label} e ${months.at(-1)?.label}.`}
        optionsList={months}
        value={months.find((month) => month.label === draft.firstDue?.slice(3))?.id}
        onSelect={(day: string) => change(dueOn(day))}
      />
    );
  }
  const [first, last] = [line.dataMinimoPrimeiroParcela, line.dataMaximoPrimeiroParcela].map(withSlashes);
  return (
    <DayField
      label={label}
      missing={missing}
      hint={first && last ? `Você pode escolher entre ${first} e ${last}.` : 'Selecione a data da primeira parcela'}
      value={draft.firstDue ?? ''}
      first={first}
      last={last}
      onChange={(day) => change(dueOn(day))}
    />
  );
}
