/*
 * Defines two widgets of a company's home: the bills to pay, which are requested from the bank,
 * and the solutions, a fixed list of entries without a request.
 */
import { journeyOpener } from '@/core/ports';
import { EntryRows } from '@/journeys/entries';
import { defineWidget } from '@/journeys/widget';
import { BillSchedule } from './BillSchedule';
import { type BillGroup, findBillSchedule } from './operations';
import { PJSolutionsList } from './solutions';

export const billScheduleWidget = defineWidget<BillGroup[]>({
  id: 'billSchedule',
  title: 'Boletos a pagar',
  // An absent list becomes an empty one, for which BillSchedule can offer the registration for
  // DDA.
  load: async () => (await findBillSchedule()).listaBoletos ?? [],
  view: BillSchedule,
});

export const solutionsWidget = defineWidget({
  id: 'companySolutions',
  title: 'Soluções para sua empresa',
  available: () => journeyOpener() !== undefined, // journeys need the templates, which may be missing
  view: ({ navigation }) => <EntryRows entries={PJSolutionsList} navigation={navigation} />,
});
