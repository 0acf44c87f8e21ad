/*
 * Lets the customer search for slips by situation, document or value. One form state serves the
 * three tabs, and the chosen kind decides which fields are drawn and which rules count. On each
 * render `problemOf` looks for the first broken rule, and `field` hands its message to the input
 * concerned. Submitting turns the form into a query with `queryOf` and opens the results with it.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { DateField } from '@/design-system/components/calendar/DateField';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { TabRow } from '@/ui-kit/basics/TabRow';
import { SITUATIONS } from '../shared/constants';
import { CNPJ, CPF, problemOf, queryOf, type SearchForm, type SearchKind } from './form';

/**
 * The order here is the order of the tabs, and the chosen tab is found by its index: 'document'
 * gives 1.
 */
const kinds: { kind: SearchKind; label: string }[] = [
  { kind: 'situation', label: 'Situação' },
  { kind: 'document', label: 'Documento' },
  { kind: 'value', label: 'Valor' },
];

/**
 * The select works with text ids, while the form and the query hold the numeric code. `onSelect`
 * converts back with Number, so 2 becomes '2' here and 2 again in the form.
 */
const situations = SITUATIONS.map(({ id, label }) => ({ id: String(id), label }));
/**
 * The letters exist only for the select and are never stored. The form keeps `documentType` and
 * `isPayer`, and the chosen option is found again by that pair, so no two options may share the
 * same pair. Option 'd', for example, is stored as CPF with `isPayer` true.
 */
const documents = [
  { id: 'a', label: 'CNPJ do beneficiário', documentType: CNPJ, isPayer: false },
  { id: 'b', label: 'CPF do beneficiário', documentType: CPF, isPayer: false },
  { id: 'c', label: 'CNPJ do pagador', documentType: CNPJ, isPayer: true },
  { id: 'd', label: 'CPF do pagador', documentType: CPF, isPayer: true },
];

/** Three kinds of searches for slips. Fields that they have in common keep their values. */
export default function BillSearchScreen({ navigation }: ScreenProps) {
  const [kind, setKind] = useState<SearchKind>('situation');
  // These values match option 'a', so the select shows a choice from the start.
  const [form, setForm] = useState<SearchForm>({ documentType: CNPJ, isPayer: false });
  // Merges into the latest state and not into the form of this render, so two changes in a row
  // don't undo each other.
  const change = (next: Partial<SearchForm>) => setForm((former) => ({ ...former, ...next }));

  // Holds one error at most, so a second broken field gets its message only after the first is
  // corrected.
  const problem = problemOf(kind, form);
  // Spread into an input to tie it to the rules by its name. A rule about a field that the current
  // tab doesn't draw would have no place to show its message, so the fields of a tab and the rules
  // of its kind must change together.
  const field = (name: keyof SearchForm) => ({
    name,
    inlineValidation: false,
    customValidation: () => (problem?.field === name ? problem.message : undefined),
  });

  function chooseDocument(id: string) {
    const { documentType, isPayer } = documents.find((each) => each.id === id) ?? documents[0];
    // The typed number survives a switch between beneficiary and payer, as from 'a' to 'c',
    // because both are a CNPJ. From 'a' to 'b' the type changes and the number is emptied, since a
    // CNPJ can't serve as a CPF. The empty text then breaks the document rule until a new number
    // is typed.
    change({ documentType, isPayer, document: documentType === form.documentType ? form.document : '' });
  }

  return (
    <ScreenContainer
      header={
        <>
          <NavbarHeader title="Buscar boletos" />
          <TabRow
            chosen={kinds.findIndex((each) => each.kind === kind)}
            tabs={kinds.map((each) => ({ label: each.label, onPress: () => setKind(each.kind) }))}
          />
        </>
      }
      footer={<Button label="Buscar" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={() => navigation.navigate('BillSearchResults', { query: queryOf(kind, form) })}>
        {kind === 'document' ? (
          <>
            <SelectField
              label="Buscar por"
              optionsList={documents}
              value={documents.find((each) => each.documentType === form.documentType && each.isPayer === form.isPayer)?.id}
              onSelect={chooseDocument}
            />
            <TextField
              {...field('document')}
              key={form.documentType}
              label={form.documentType === CPF ? 'CPF' : 'CNPJ'}
              type={form.documentType === CPF ? 'cpf' : 'cnpj'}
              value={form.document}
              onChangeText={(document) => change({ document })}
            />
          </>
        ) : (
          <SelectField
            {...field('selectedSituation')}
            label="Situação"
            optionsList={situations}
            value={form.selectedSituation && String(form.selectedSituation.id)}
            onSelect={(id) => change({ selectedSituation: { id: Number(id) } })}
          />
        )}
        {kind === 'value' && (
          <>
            <MoneyField
              {...field('initialValue')}
              label="Valor mínimo"
              value={form.initialValue}
              onChangeText={(initialValue) => change({ initialValue })}
            />
            <MoneyField
              {...field('finalValue')}
              label="Valor máximo"
              value={form.finalValue}
              onChangeText={(finalValue) => change({ finalValue })}
            />
          </>
        )}
        <DateField
          {...field('initialDate')}
          label="Vencimento de"
          value={form.initialDate}
          onChange={(initialDate) => change({ initialDate })}
        />
        <DateField
          {...field('finalDate')}
          label="Até"
          initialDate={form.initialDate}
          value={form.finalDate}
          onChange={(finalDate) => change({ finalDate })}
        />
      </ScreenForm>
    </ScreenContainer>
  );
}
