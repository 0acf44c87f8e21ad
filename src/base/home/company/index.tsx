import { journeyOpener } from '@/core/ports';
import { EntryRows } from '@/journeys/entries';
import { orNone } from '@/journeys/task/orNone';
import { defineWidget } from '@/journeys/widget';
import { BillSchedule } from './BillSchedule';
import { type BillGroup, findBillSchedule } from './operations';
import { PJSolutionsList } from './solutions';

export const billScheduleWidget = defineWidget<BillGroup[]>({
  id: 'billSchedule',
  title: 'Boletos a pagar',
  // The bank may refuse it because the company hasn't joined DDA. The widget then leads to where it can.
  load: async () => (await orNone(findBillSchedule(), () => undefined))?.listaBoletos ?? [],
  view: BillSchedule,
});

export const solutionsWidget = defineWidget({
  id: 'companySolutions',
  title: 'Soluções para sua empresa',
  available: () => journeyOpener() !== undefined, // journeys need the templates, which may be missing
  view: ({ navigation }) => <EntryRows entries={PJSolutionsList} navigation={navigation} />,
});
