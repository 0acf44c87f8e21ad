import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { expect, it, onTestFinished } from 'vitest';
import { KovError } from '@/core/errors';
import { bankChanged, type Page, renewSoon } from '@/core/query';
import { laterOn } from '@/core/query/testing';
import { announceCustomer } from '@/core/user/customer-change';
import { hurry } from '../testing';
import { RecordList } from './RecordList';
import { allRecords, defineRecords, useRecords } from './records';

interface Row {
  id: string;
  month?: string;
  text?: string;
  amount?: string;
}
type Props = Partial<ComponentProps<typeof RecordList<Row, number>>>;

const List = ({ source, ...props }: Props & { source: ReturnType<typeof defineRecords<Row, void, number>> }) => (
  <RecordList
    list={useRecords(source)}
    renderRow={({ id, text }) => <Text testID="row">{text ?? id}</Text>}
    empty={{ title: 'Nada ainda' }}
    search={{ placeholder: 'Buscar', textsOf: ({ text }) => [text], figuresOf: ({ amount = '' }) => [amount] }}
    {...props}
  />
);

/** Shows a list whose requests wait until the test answers them. */
function showList(props: Props = {}) {
  const requests: { cursor?: number; resolve(page: Page<Row, number>): void; reject(error: Error): void }[] = [];
  const source = defineRecords<Row, void, number>({
    idOf: ({ id }) => id,
    loadPage: (_, cursor) => new Promise((resolve, reject) => requests.push({ cursor, resolve, reject })),
  });
  const shown = render(<List source={source} {...props} />);
  function returnToIt() {
    shown.unmount();
    render(<List source={source} {...props} />);
  }
  async function answer(at: number, page: Page<Row, number> | Error) {
    await waitFor(() => expect(requests.length).toBeGreaterThan(at));
    await act(async () => {
      if (page instanceof Error) requests[at].reject(page);
      else requests[at].resolve(page);
      await new Promise((settled) => setTimeout(settled, 10));
    });
  }
  return { source, answer, returnToIt, cursors: () => requests.map(({ cursor }) => cursor) };
}

const expectRows = (...rows: string[]) =>
  waitFor(() => expect(screen.queryAllByTestId('row').map((row) => row.textContent)).toEqual(rows));
const type = (value: string) => fireEvent.change(screen.getByPlaceholderText('Buscar'), { target: { value } });

it('distinguishes between loading, failed and empty', async () => {
  const { answer } = showList();
  screen.getByLabelText('Carregando');
  await answer(0, new Error('Fora do ar'));
  fireEvent.click(await screen.findByText(/tentar de novo/i));
  expect(screen.queryByText('Nada ainda')).toBeNull();
  await answer(1, { records: [] });
  await screen.findByText('Nada ainda');
});

it('loads one page at a time, shows each record once, and repeats a failed page from the same place', async () => {
  const { answer, cursors } = showList({
    grouping: { keyOf: ({ month = '' }) => month, titleOf: ({ month }) => `Mês ${month}` },
  });
  const [a, b, c] = [
    { id: 'a', month: '3' },
    { id: 'b', month: '2' },
    { id: 'c', month: '3' },
  ];
  await answer(0, { records: [a, b], next: 2 });
  await answer(1, new Error('Fora do ar'));
  await expectRows('a', 'b');
  fireEvent.click(await screen.findByText('Carregar mais'));
  await answer(2, { records: [b, c] });
  await expectRows('a', 'c', 'b');
  expect(screen.getAllByText(/^Mês/)).toHaveLength(2);
  expect(cursors()).toEqual([undefined, 2, 2]);
});

it("tells what the bank refuses to list in its own words, and never that there's nothing", async () => {
  const refusal = new KovError('Março está em revisão', { nothingDone: true });
  const { answer } = showList({ empty: { title: 'Nada ainda', action: { label: 'Criar', onPress() {} } }, automaticPages: 0 });
  await answer(0, { records: [], refusal, next: 2 });
  screen.getByText('Março está em revisão');
  screen.getByText('Criar');
  expect(screen.queryByText('Nada ainda')).toBeNull();
  fireEvent.click(screen.getByText('Carregar mais'));
  await answer(1, { records: [{ id: 'a' }], next: 3 });
  await expectRows('a');
  screen.getByText('Março está em revisão');
  await answer(2, new KovError('Janeiro também', { nothingDone: true }));
  await screen.findByText('Janeiro também');
});

it('goes on with the page that was missing as soon as a lost connection is back', async () => {
  let answersLeft = 1;
  async function loadPage(_: unknown, cursor = 1): Promise<Page<Row, number>> {
    if (answersLeft === 0) throw new KovError('Sem conexão', { code: 'NETWORK_ERROR' });
    answersLeft -= 1;
    return { records: [{ id: `${cursor}` }], next: cursor === 1 ? 2 : undefined };
  }
  onTestFinished(hurry());
  render(<List source={defineRecords({ idOf: ({ id }) => id, loadPage })} />);
  await screen.findByText(/^Não foi possível carregar/);
  answersLeft = 10;
  await expectRows('1', '2');
});

it('loads more pages by itself while nothing is visible, up to a limit', async () => {
  const { answer, cursors } = showList({ automaticPages: 2, belongs: ({ id }) => id === 'mine' });
  await answer(0, { records: [{ id: 'a' }], next: 2 });
  await answer(1, { records: [], next: 3 });
  expect(screen.queryByText('Nada ainda')).toBeNull();
  await answer(2, { records: [{ id: 'b' }], next: 4 });
  await screen.findByText('Nada ainda');
  expect(cursors()).toEqual([undefined, 2, 3]);
});

it('ends if the bank repeats the last page, and searches in all pages if the customer expects that', async () => {
  const { answer, cursors } = showList({ search: { placeholder: 'Buscar', textsOf: ({ text }) => [text], inAllPages: true } });
  await answer(0, { records: [{ id: 'a', text: 'Ana' }], next: 2 });
  await answer(1, { records: [{ id: 'b', text: 'Bia' }], next: 3 });
  type('zélia');
  await answer(2, { records: [{ id: 'c', text: 'Caio' }], next: 4 });
  expect(screen.queryByText('Nenhum resultado encontrado')).toBeNull();
  await answer(3, { records: [{ id: 'z', text: 'Zélia' }], next: 5 });
  await expectRows('Zélia');
  await answer(4, { records: [{ id: 'z', text: 'Zélia' }], next: 6 });
  expect(screen.queryByText('Carregar mais')).toBeNull();
  expect(cursors()).toEqual([undefined, 2, 3, 4, 5]);
});

it('ends if the bank returns to an earlier page, although the search goes on by itself', async () => {
  const { answer, cursors } = showList({ search: { placeholder: 'Buscar', textsOf: ({ text }) => [text], inAllPages: true } });
  await answer(0, { records: [{ id: 'a', text: 'Ana' }], next: 2 });
  type('zélia');
  await answer(1, { records: [{ id: 'b', text: 'Bia' }], next: 1 });
  await answer(2, { records: [{ id: 'a', text: 'Ana' }], next: 2 });
  await screen.findByText('Nenhum resultado encontrado');
  expect(cursors()).toEqual([undefined, 2, 1]);
});

it.each<[end: string, Page<string, number>[]]>([
  ['says that there are no more', [{ records: ['a', 'b'], next: 1 }, { records: ['b', 'c'] }]],
  ['sends an empty page', [{ records: ['a'], next: 1 }, { records: ['b', 'c'], next: 2 }, { records: [] }]],
  [
    'returns to an earlier page',
    [
      { records: ['a'], next: 1 },
      { records: ['b', 'c'], next: 1 },
    ],
  ],
  [
    'repeats the last page',
    [
      { records: ['a', 'b', 'c'], next: 1 },
      { records: ['a', 'b', 'c'], next: 2 },
    ],
  ],
])('loads all records, each of them once, until the bank %s', async (_, pages) => {
  const source = { idOf: (id: string) => id, loadPage: async (_: string, cursor = 0) => pages[cursor] };
  expect(await allRecords(source, 'all')).toEqual(['a', 'b', 'c']);
});

it('finds words without their accents and amounts with their signs, even in a long list', async () => {
  const { answer } = showList();
  const others = Array.from({ length: 600 }, (_, at) => ({ id: `${at}`, text: 'Outro', amount: '1,00' }));
  const records = [...others, { id: 'a', text: 'João', amount: '12,50' }, { id: 'b', text: 'Sala 125', amount: '125,00' }];
  await answer(0, { records });
  type('joao');
  await expectRows('João');
  type('12,5');
  await expectRows('João');
  type('ninguém');
  await screen.findByText('Nenhum resultado encontrado');
  fireEvent.click(screen.getByText('Limpar busca'));
  await screen.findAllByText('Outro');
});

it("doesn't load anything automatically while a filter is on", async () => {
  const { answer, cursors } = showList({ automaticPages: 3, filter: { label: 'B', keeps: ({ id }) => id === 'b', clear() {} } });
  await answer(0, { records: [{ id: 'a' }], next: 2 });
  await screen.findByText('Nenhum resultado encontrado');
  fireEvent.click(screen.getByText('Carregar mais'));
  await answer(1, { records: [{ id: 'b' }], next: 3 });
  await expectRows('b');
  expect(cursors()).toEqual([undefined, 2]);
});

it("older responses can't undo a change, an update or a change of customer", async () => {
  const { answer, source, cursors } = showList();
  const askedFor = (requests: number) => waitFor(() => expect(cursors()).toHaveLength(requests));
  bankChanged();
  await answer(0, { records: [{ id: 'old' }] });
  await expectRows();
  await answer(1, { records: [{ id: 'a', text: 'agendado' }] });
  await expectRows('agendado');

  bankChanged();
  await askedFor(3);
  act(() => source.update('a', (row) => ({ ...row, text: 'cancelado' })));
  await answer(2, { records: [{ id: 'a', text: 'agendado' }] });
  await expectRows('cancelado');
  await answer(3, { records: [{ id: 'a', text: 'cancelado' }] });

  bankChanged();
  await askedFor(5);
  act(() => announceCustomer());
  await answer(4, { records: [{ id: 'a', text: 'cancelado' }] });
  await expectRows();
});

it('when the customer returns, only reloads the first page, or all pages if that has changed', async () => {
  const { answer, cursors } = showList();
  const [first, second] = [{ records: [{ id: 'a' }], next: 2 }, { records: [{ id: 'b' }] }];
  await answer(0, first);
  await answer(1, second);
  laterOn();

  renewSoon();
  await answer(2, first);
  await expectRows('a', 'b');
  bankChanged();
  await answer(3, first);
  await answer(4, { records: [{ id: 'c' }] });
  await expectRows('a', 'c');
  expect(cursors()).toEqual([undefined, 2, undefined, undefined, 2]);
});

it("a further page doesn't hide that the first one couldn't be reloaded", async () => {
  const { answer } = showList({ filter: { label: 'Todos', clear() {} } });
  await answer(0, { records: [{ id: 'old' }], next: 2 });
  bankChanged();
  await answer(1, new Error('Fora do ar'));
  screen.getByText('Não foi possível atualizar');
  fireEvent.click(screen.getByText('Carregar mais'));
  await answer(2, { records: [{ id: 'older' }] });
  await answer(3, new Error('Fora do ar'));
  await expectRows('old', 'older');
  screen.getByText('Não foi possível atualizar');
});

it('reloads for whoever leaves it after a while and returns at once', async () => {
  const { answer, returnToIt } = showList();
  await answer(0, { records: [{ id: 'yesterday' }] });
  laterOn();
  returnToIt();
  await answer(1, { records: [{ id: 'today' }] });
  await expectRows('today');
});
