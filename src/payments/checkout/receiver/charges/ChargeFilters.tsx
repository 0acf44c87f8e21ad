/*
 * Lets the receiver narrow the list of charges by payer, creation date and due date. The choices
 * live in one form state, which starts from the filter the list was opened with. Applying or
 * clearing turns a form into list parameters and rebuilds the route to MyReceiveHome, so the list
 * starts again with the new filter.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { routeTo } from '@/core/navigation';
import { ActionLine } from '@/design-system/components/line/ActionLine';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { DayField } from '@/journeys/day/DayField';
import { CardRows } from '@/journeys/pages/CardRows';
import { bankDay } from '@/journeys/source';
import { documentLine } from '../contacts/ContactFacts';
import { Page } from '../shared/Page';
import { replaceFrom } from '../shared/replaceFrom';
import { type FilterForm, formOf, isBackwards, listParamsOf } from './filters';
import { PayerSearch } from './PayerSearch';

const BACKWARDS = 'O fim não pode ser antes do início';

export default function ChargeFilters({ navigation, route }: ScreenProps<Partial<FilterForm>>) {
  // Order matters: the empty form comes first, so that fields missing from the parameters get a
  // default.
  const [form, setForm] = useState<FilterForm>({ ...formOf(), ...route.params });
  // Merges into the latest state, so two changes in quick succession don't undo each other.
  const change = (changes: Partial<FilterForm>) => setForm((before) => ({ ...before, ...changes }));
  // Binds a day field to the form entry of the same name. debtorInfo is excluded because it holds
  // a payer, not a day.
  const day = (name: Exclude<keyof FilterForm, 'debtorInfo'>) => ({
    name,
    value: form[name],
    onChange: (chosen: string) => change({ [name]: chosen }),
  });
  // Either false or the message. A message is truthy, so the button's || chain stops there and
  // show is not called.
  const creationError = isBackwards(form.initialCreationDate, form.finalCreationDate) && BACKWARDS;
  const dueError = isBackwards(form.initialDueDate, form.finalDueDate) && BACKWARDS;
  const { debtorInfo } = form;

  // Clearing passes a fresh form, and so works even while the dates on screen are backwards.
  function show(chosen: FilterForm) {
    const routes = [routeTo('CheckoutHome'), routeTo('MyReceiveHome', listParamsOf(chosen))];
    replaceFrom(['CheckoutHome', 'MyReceiveHome'], routes, navigation);
  }

  return (
    <Page
      title="Filtrar cobranças"
      next={{ label: 'Aplicar filtros', onPress: () => void (creationError || dueError || show(form)) }}
      other={{ label: 'Limpar filtros', onPress: () => show(formOf()) }}
    >
      <SectionHeading>Pagador</SectionHeading>
      {debtorInfo ? (
        <CardRows>
          <ActionLine
            label={debtorInfo.name}
            description={documentLine(debtorInfo)}
            suffixIconButtonProps={{
              iconProps: { name: 'ui-close' },
              accessibilityLabel: 'Remover o pagador',
              // With no payer in the form, the search takes the place of this row again.
              onPress: () => change({ debtorInfo: undefined }),
            }}
          />
        </CardRows>
      ) : (
        <PayerSearch onChoose={(payer) => change({ debtorInfo: payer })} />
      )}
      <SectionHeading>Criação</SectionHeading>
      <DayField {...day('initialCreationDate')} label="Criadas a partir de" last={bankDay()} />
      <DayField {...day('finalCreationDate')} label="Criadas até" last={bankDay()} error={creationError} />
      <SectionHeading>Vencimento</SectionHeading>
      <DayField {...day('initialDueDate')} label="Vencem a partir de" />
      <DayField {...day('finalDueDate')} label="Vencem até" error={dueError} />
    </Page>
  );
}
