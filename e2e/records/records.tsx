// One of the statements on the record list, with as many entries in one page as the address says.
import { createRoot } from 'react-dom/client';
import { RecordList } from '@/journeys/lists/RecordList';
import { defineRecords, useRecords } from '@/journeys/lists/records';
import { statements } from './statements';

const wanted = new URLSearchParams(window.location.search);
const { entryOf, idOf, read = (all) => all, ...look } = statements[wanted.get('of') ?? ''];
const entries = defineRecords({
  name: 'statement',
  idOf,
  loadPage: async () => ({ records: read(Array.from({ length: Number(wanted.get('rows')) }, (_, index) => entryOf(index + 1))) }),
});

const Statement = () => <RecordList list={useRecords(entries)} empty={{ title: 'Nada' }} {...look} />;

createRoot(document.getElementById('root') as HTMLElement).render(<Statement />);
