// Shows one of the statements in the record list. The address says how many entries the first page has. With `more`, it's
// followed by pages of twenty.
import { createRoot } from 'react-dom/client';
import { RecordList } from '@/journeys/lists/RecordList';
import { defineRecords, useRecords } from '@/journeys/lists/records';
import { statements } from './statements';

const wanted = new URLSearchParams(window.location.search);
const { entryOf, idOf, read = (all) => all, ...look } = statements[wanted.get('of') ?? ''];
const rows = Number(wanted.get('rows'));
const entries = defineRecords<unknown, void, number>({
  idOf,
  async loadPage(_, from = 0) {
    const length = from === 0 ? rows : 20;
    const records = read(Array.from({ length }, (_, index) => entryOf(from + index + 1)));
    return { records, next: wanted.has('more') ? from + length : undefined };
  },
});

const Statement = () => <RecordList list={useRecords(entries)} empty={{ title: 'Nada' }} {...look} />;

createRoot(document.getElementById('root') as HTMLElement).render(<Statement />);
