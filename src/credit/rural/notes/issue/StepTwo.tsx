/*
 * Second step of issuing a note: asks for the payment conditions and has the bank simulate the
 * cost. The fields depend on the type chosen in the first step: instalment notes ask for
 * periodicity, counts and a day of the month, other notes for one due date, and discount notes
 * skip the type of rate. Submitting sends the draft through termsOf to the simulation for that
 * type. A successful answer is stored in the draft for the contract screen; a failure keeps the
 * customer here with an alert or a message at the date field.
 */
import { useState } from 'react';
import { withDots, withSlashes } from '@/core/date';
import { KovError } from '@/core/errors';
import { inReais } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { NumberField } from '@/design-system/components/field/NumberField';
import { Button } from '@/design-system/components/press/Button';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { bankDay } from '@/journeys/source/bankDay';
import { run } from '@/journeys/task/run';
import { NoteType, noteTypes, Periodicidade, rateTypes, SINGLE_PAYMENT } from '../codes';
import { tellFailure } from '../failures';
import { type NoteDraft, noteFlow } from '../flow';
import { kindOf, termsOf } from '../kinds';
import { NotePage } from '../NotePage';

/** The bank's codes for errors in the due date, which are shown at the field instead of in a sheet. */
const fieldErrors = new Set(['CPR0101', 'CPR0102']);

/**
 * Drops the value '4', which leaves monthly, half-yearly and yearly. A single payment is a type of
 * note of its own, and termsOf sets its periodicity. The value is renamed to id, as SelectField
 * expects.
 */
const periodicities = Periodicidade.filter(({ value }) => value !== String(SINGLE_PAYMENT)).map(({ value, label }) => ({
  id: value,
  label,
}));

/**
 * Testing for the valid range, not the invalid one, also refuses NaN, since every comparison with
 * NaN is false.
 */
const checkCount = ({ value }: { value: number }) => (value >= 1 ? undefined : 'Informe o número de parcelas.');
/**
 * Accepts 1 to 31, so 31 passes although some months are shorter.
 */
const checkDay = ({ value }: { value: number }) => (value >= 1 && value <= 31 ? undefined : 'Informe um dia do mês.');

/** The conditions of the note, from which the bank calculates its cost. */
export default function StepTwo(props: FlowProps<NoteDraft>) {
  const { draft, change, next } = useFlow(noteFlow, props, (params) => params);
  const [inlineError, setInlineError] = useState<string>();
  const isInInstalments = draft.codigoTipoCedula === NoteType.INSTALMENTS;
  const isDiscount = draft.codigoTipoCedula === NoteType.DISCOUNT;

  // For discount notes, the two due-date codes put the error's title at the date field, where the
  // customer can correct it. Everything else goes to the usual alert.
  function tell(error: Error) {
    if (isDiscount && error instanceof KovError && fieldErrors.has(String(error.errorCode))) setInlineError(error.title);
    else tellFailure(error);
  }

  async function simulate() {
    // Removes the message of the previous attempt, so that it doesn't remain beside a date that is
    // now accepted.
    setInlineError(undefined);
    const simulated = await run(() => kindOf(draft).simulate(termsOf(draft)), tell);
    // A failed run has been reported through tell and gives nothing to store, so the step stays
    // open with its entries.
    if (simulated) void next({ simulated });
  }

  // Shared properties of the three number fields. The name is both the field's name and the
  // draft's key, so each field reads and changes its own entry: 'quantidadeParcela' starts from
  // draft.quantidadeParcela and writes back to it.
  const counted = (name: 'quantidadeParcela' | 'quantidadeParcelaCarencia' | 'diaVencimentoParcela', label: string) => ({
    name,
    label,
    initialValue: draft[name],
    onChange: ({ value }: { value: number }) => change({ [name]: value }),
  });

  return (
    <NotePage
      progress={50}
      step={`${noteTypes.find(({ id }) => id === String(draft.codigoTipoCedula))?.label} · ${inReais(draft.valorContratoOperacao)}`}
      title="Como você quer pagar?"
      onSubmit={() => void simulate()}
      footer={<Button label="Simular" onPressFormBehavior="submit" />}
    >
      {!isDiscount && (
        <SelectField
          name="codigoTipoTaxa"
          label="Tipo de taxa"
          required
          optionsList={rateTypes}
          value={String(draft.codigoTipoTaxa ?? '')}
          onSelect={(id: string) => change({ codigoTipoTaxa: Number(id) })}
        />
      )}
      {isInInstalments ? (
        <>
          <SelectField
            name="codigoPeriodicidadePagamento"
            label="Periodicidade"
            required
            optionsList={periodicities}
            value={String(draft.codigoPeriodicidadePagamento ?? '')}
            onSelect={(id: string) => change({ codigoPeriodicidadePagamento: Number(id) })}
          />
          <NumberField {...counted('quantidadeParcela', 'Número de parcelas')} customValidation={checkCount} />
          <NumberField
            {...counted('quantidadeParcelaCarencia', 'Parcelas de carência')}
            hint="Quantas parcelas passam antes da primeira"
          />
          <NumberField {...counted('diaVencimentoParcela', 'Dia do vencimento')} customValidation={checkDay} />
        </>
      ) : (
        <DayField
          name="dataVencimentoCedula"
          label="Vencimento da cédula"
          required
          first={bankDay(1)}
          error={inlineError}
          value={withSlashes(draft.dataVencimentoCedula)}
          onChange={(day) => {
            // The message was about the previous date, so choosing another one removes it before
            // the next simulation.
            setInlineError(undefined);
            // The draft keeps the date with dots, the form sent to the bank, and withSlashes
            // converts it back for display. The contract screen also compares this kind of date as
            // plain text.
            change({ dataVencimentoCedula: withDots(day) });
          }}
        />
      )}
    </NotePage>
  );
}
