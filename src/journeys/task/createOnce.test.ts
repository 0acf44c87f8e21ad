/*
 * Plays a bank whose list of entries can grow in time, late or not at all, and checks that
 * createOnce neither duplicates an entry nor loses one. The creations with lost answers are kept
 * in a map outside createOnce, which the tests share. Each test leaves none of its keys there.
 */
import { expect, test } from 'vitest';
import { KovError } from '@/core/errors';
import { createOnce, mayExist } from './createOnce';

const lost = new KovError('No answer');
/**
 * This mark separates the two failures: a refusal is thrown on as it is, while a lost answer
 * starts a search in the list.
 */
const refused = new KovError('Negado', { nothingDone: true });

function start() {
  const entries = ['gás'];
  let answers = true;
  let isReadable = true;
  let arrives = () => {};
  const create = (name: string, failure?: KovError, isLate = false) =>
    createOnce({
      key: ['entry', name],
      async send() {
        // A lost answer still adds the entry before the error is thrown. A late one only does so
        // when the test calls arrive, and a refused one never does.
        const add = () => void entries.push(name);
        if (isLate) arrives = add;
        else if (failure !== refused) add();
        if (failure) throw failure;
        return name;
      },
      async list() {
        if (!answers) throw new KovError('No list');
        return [...entries];
      },
      // The place serves as the id, which works because entries are only appended. With "gás" at 0
      // known from before, a "luz" at 1 is new, and so is a second "luz" at 2.
      idOf: (_, place) => place,
      async read(entry) {
        if (!isReadable) throw new KovError('No details');
        return entry;
      },
    });
  const failToRead = (fails: boolean) => {
    isReadable = !fails;
  };
  const loseList = () => {
    answers = false;
  };
  return { entries, create, arrive: () => arrives(), failToRead, loseList };
}

test('an entry whose answer got lost is found in the list', async () => {
  const { entries, create } = start();
  expect(await create('luz', lost)).toBe('luz');
  // A second entry that looks the same may be wanted.
  expect(await create('luz')).toBe('luz');
  expect(entries).toEqual(['gás', 'luz', 'luz']);
});

test('an entry that the bank creates late is found before the next try', async () => {
  const { entries, create, arrive } = start();
  // The search right after the lost answer still finds only "gás", so the key stays remembered for
  // the next try.
  await expect(create('luz', lost, true)).rejects.toThrow(/Tente de novo: antes de enviar, o aplicativo confere/);
  expect([mayExist(['entry', 'luz']), mayExist(['entry', 'água'])]).toEqual([true, false]);
  arrive();
  // This try finds the entry at place 1 and returns it without sending, so the final list has a
  // single "luz".
  expect(await create('luz')).toBe('luz');
  await expect(create('água', refused)).rejects.toBe(refused);
  expect(await create('água')).toBe('água');
  expect(entries).toEqual(['gás', 'luz', 'água']);
});

test("an entry that was found but couldn't be read isn't created again", async () => {
  const { entries, create, failToRead } = start();
  failToRead(true);
  // Reading fails before the key is forgotten. That is why the next try searches again instead of
  // sending.
  await expect(create('luz', lost)).rejects.toThrow(/Tente de novo/);
  failToRead(false);
  expect(await create('luz')).toBe('luz');
  expect(entries).toEqual(['gás', 'luz']);
});

test('without a list, entries are still created, but a lost answer stays unknown', async () => {
  const { entries, create, loseList } = start();
  loseList();
  expect(await create('luz')).toBe('luz');
  // Without the list from before, a new entry couldn't be told from an old one, so the original
  // error comes back unchanged.
  await expect(create('água', lost)).rejects.toBe(lost);
  expect(entries).toEqual(['gás', 'luz', 'água']);
});
