/*
 * Exercises the storage classes against the environment's `localStorage`, against stubs of it that
 * are full or can't be read, and against a phone shell with its own secure storage. The tests
 * share the logged-in user and `localStorage`, so a hook resets both before each one. Many tests
 * write through a storage method and then look at `localStorage` directly, to tell what reached
 * the device from what is only held in memory. That difference matters because `set` resolves even
 * when the device refuses the text, while `store` rejects.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { ClientRecord } from '@/core/accounts';
import { installShell } from '@/core/shell';
import { KovUser } from '@/core/user';
import {
  customerSecrets,
  forgetEntries,
  json,
  KovAsyncStorage,
  PICTURES,
  PreferencesPersistenceAS,
  persisted,
  QelParametersPersistenceAS,
} from '.';
import { deviceTexts } from './device';

/**
 * Passing `mciPJ` makes the same `mci` count as a different customer: `logIn(1)` and `logIn(1,
 * 77)` see separate data.
 */
const logIn = (mci: number, mciPJ?: number) => KovUser.update({ idClient: '', mci, mciPJ, accounts: [] } as ClientRecord);

beforeEach(() => {
  localStorage.clear();
  KovUser.clear();
});
// The stubs have to go before the next test begins. They have no `clear` method, so
// `localStorage.clear()` in `beforeEach` would throw on them.
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * Reads give the same text for any key, and every write throws. The mock is returned so that a
 * test can check which keys were tried.
 */
function fillUpStorage(stored: string | null) {
  const setItem = vi.fn(() => {
    throw new Error('full');
  });
  vi.stubGlobal('localStorage', { getItem: () => stored, setItem });
  return setItem;
}

describe('KovAsyncStorage', () => {
  it('writes to a key are stored in order, and reads return the latest value', async () => {
    const texts = new Map<string, string>();
    // Milliseconds per write. If the writes ran side by side, "last" would arrive after 10 ms and
    // the first value would overwrite it after 30.
    const waits = [30, 0, 10];
    installShell({
      KovRNSecureStorage: {
        get: async (key) => texts.get(key) ?? null,
        put: async (key, text) => {
          await new Promise((done) => setTimeout(done, waits.shift()));
          if (text === 'refused') throw new Error('full');
          texts.set(key, text);
        },
      },
    });
    const { put, get } = new KovAsyncStorage('cards', { secure: true });
    const value = { limit: 1 };
    const writes = [put('a', value), put('a', 'refused'), put('a', 'last')];
    value.limit = 2;
    // `allSettled` is needed because the second write rejects. That failure must not stop the
    // third one, and the read must wait for all of them.
    expect(await Promise.allSettled([...writes, get('a')])).toMatchObject([
      { value: true },
      { status: 'rejected' },
      { value: true },
      { value: 'last' },
    ]);
    expect([...texts]).toEqual([['cards:a', 'last']]);
    expect(localStorage).toHaveLength(0);
  });

  it('always returns strings', async () => {
    const { put, get, remove } = new KovAsyncStorage();
    await put('list', [1, 'b']);
    // A text is stored as it is. Encoding it as JSON would add a second pair of quotes.
    await put('text', '"quoted"');
    expect([await get('list'), await get('text')]).toEqual(['[1,"b"]', '"quoted"']);
    await remove('list');
    expect(await get('list')).toBeNull();
  });

  it('deletes pictures when a browser has no space left for something else', async () => {
    const texts: Record<string, string> = {};
    const methods = {
      getItem: (key: string) => texts[key] ?? null,
      removeItem: (key: string) => delete texts[key],
      setItem(key: string, text: string) {
        // There is room for 10 characters of values; keys don't count. "Ana" and "banner" take 9,
        // so "Bento" only fits once the banner is gone: 3 + 5 = 8. "Clara" would then make 13,
        // with no picture left to delete.
        if (Object.values(texts).join('').length + text.length > 10) throw new Error('full');
        texts[key] = text;
      },
    };
    // With the methods on the prototype, the entries are the only own properties, as in a real
    // `localStorage`. So listing or spreading the object gives just the stored texts.
    vi.stubGlobal('localStorage', Object.setPrototypeOf(texts, methods));
    const accounts = new KovAsyncStorage('accounts');
    await accounts.put('a', 'Ana');
    await new KovAsyncStorage(PICTURES).put('banner', 'banner');
    await accounts.put('b', 'Bento');
    expect({ ...texts }).toEqual({ 'accounts:a': 'Ana', 'accounts:b': 'Bento' });
    await expect(accounts.put('c', 'Clara')).rejects.toThrow('full');
  });
});

describe('persisted', () => {
  it('keeps unreadable data aside before writing something else', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    // One text is cut off, the others are valid JSON of the wrong shape: neither `null` nor a
    // record can serve as a list.
    for (const text of ['[{"idClient"', 'null', '{}']) {
      localStorage.clear();
      localStorage.setItem('clients', text);
      const clients = persisted('clients', json<string[]>([]), 'device');
      expect(await clients.get()).toEqual([]);
      expect(localStorage.getItem('clients')).toBe(text);
      await clients.set(['Ana']);
      await clients.set(['Ana', 'Rui']);
      // Exactly two texts remain: the unreadable one, now under another key, and the newest list.
      // The second `set` must not make another copy.
      expect(Object.values({ ...localStorage }).sort()).toEqual([text, '["Ana","Rui"]'].sort());
      expect(await clients.get()).toEqual(['Ana', 'Rui']);
    }
  });

  it("leaves unreadable data where it is if it can't be copied", async () => {
    const setItem = fillUpStorage('broken');
    await expect(persisted('clients', json<string[]>([]), 'device').store([])).rejects.toThrow('full');
    // The copy has to be written before the original key is touched. Otherwise a failed copy would
    // lose the only text there is.
    expect(setItem).not.toHaveBeenCalledWith('clients', expect.anything());
  });

  it("has its initial value while the phone can't read, and overwrites nothing", async () => {
    localStorage.setItem('names', '["Ana"]');
    const names = persisted('names', json<string[]>([]), 'device');
    // Without a `getItem` method, each read throws, which is different from finding nothing.
    vi.stubGlobal('localStorage', {});
    expect(await names.get()).toEqual([]);
    expect(await new KovAsyncStorage().get('names')).toBeNull();
    vi.unstubAllGlobals();
    // The storage works again, but the last read failed, so writing now would replace names that
    // nobody has seen. The `get` below reads them, and after that `set` may overwrite them.
    await expect(names.store(['Rui'])).rejects.toThrow("couldn't be read");
    expect(await names.get()).toEqual(['Ana']);
    await names.set(['Rui']);
    expect(await names.get()).toEqual(['Rui']);
  });

  it('keeps what the phone refuses to store until the logout', async () => {
    logIn(1);
    const names = persisted('names', json<string[]>([]), 'device');
    // Only the next call fails; later ones reach the real device again. So the second `set` below
    // does store "Ana".
    const put = vi.spyOn(deviceTexts, 'put').mockRejectedValueOnce(new Error('full'));
    await names.set(['Ana']);
    expect(await names.get()).toEqual(['Ana']);
    vi.spyOn(deviceTexts, 'remove').mockRejectedValueOnce(new Error('broken'));
    await names.set(['Ana']);
    await names.remove();
    expect(await names.get()).toEqual([]);
    put.mockRejectedValueOnce(new Error('full'));
    await names.set(['Rui']);
    // The logout drops what was only in memory, the failed removal and "Rui". What shows again is
    // "Ana", the last text that the device accepted.
    KovUser.clear();
    expect(await names.get()).toEqual(['Ana']);
  });

  it('gives each caller a separate initial value', async () => {
    const names = persisted('names', json<string[]>([]), 'device');
    // Changes the returned list itself. If the initial value were shared, "Ana" would turn up in
    // the next read.
    (await names.get()).push('Ana');
    expect(await names.get()).toEqual([]);
  });

  it('completes a record of an earlier version', async () => {
    const handled = persisted('handled', json({ read: [] as string[], deleted: [] as string[] }), 'device');
    for (const text of ['{"read":["1"]}', '{"read":["1"],"deleted":null}']) {
      localStorage.setItem('handled', text);
      expect(await handled.get()).toEqual({ read: ['1'], deleted: [] });
    }
  });

  it('separates customers, and a person from the company they work for', async () => {
    const contacts = persisted('contacts', json<string[]>([]), 'customer');
    logIn(1);
    await contacts.set(['of the person']);
    logIn(1, 77);
    expect(await contacts.get()).toEqual([]);
    await contacts.set(['of the company']);
    KovUser.clear();
    expect(await contacts.get()).toEqual([]);
    await expect(contacts.store(['of nobody'])).rejects.toThrow('Nobody is logged in');
    logIn(1);
    expect(await contacts.get()).toEqual(['of the person']);
  });

  it("removes a login's data at the logout, including writes that haven't finished", async () => {
    const draft = persisted('draft', json(''), 'session');
    logIn(1);
    await draft.set('Pix to Bia');
    expect(await draft.get()).toBe('Pix to Bia');
    expect(localStorage).toHaveLength(0);
    // Deliberately not awaited: the write is still under way when the user changes, and must not
    // end up in the draft of customer 2.
    const late = draft.set('Pix to Rui');
    KovUser.clear();
    logIn(2);
    await late;
    expect(await draft.get()).toBe('');
  });
});

it("secrets from another phone's backup, which this one can't decrypt, are replaced by new ones", async () => {
  let stored: string | undefined;
  installShell({
    KovRNSecureStorage: {
      // Fails until something has been written, so a failed read has to count as "no secret" and
      // must not block the `put` that replaces it.
      async get() {
        if (!stored) throw new Error('Decryption failed');
        return stored;
      },
      async put(_, text) {
        stored = text;
      },
    },
  });
  logIn(1);
  expect(await customerSecrets().get('token')).toBeUndefined();
  await customerSecrets().put('token', 'new');
  expect(await customerSecrets().get('token')).toBe('new');
});

it("deletes a customer's entries, but not those of the same person at work or of others", async () => {
  // The first three belong to customer 700, with or without a separator or a suffix. In the
  // others, 700 is followed by a company or is part of a longer number.
  const names = ['BANKS:700', 'DDA:700TUTORIAL', 'infoCard700', 'BANKS:700-800', 'BANKS:1700', 'BANKS:7001'];
  for (const name of names) localStorage.setItem(name, 'x');
  await forgetEntries(['700', '']);
  expect(Object.keys({ ...localStorage })).toEqual(names.slice(3));
});

describe('the authorisation banner', () => {
  const key = '@PREFERENCES_STORE:infoCard1';
  const ask = () => PreferencesPersistenceAS.shouldAuthorizationBannerAppear('1', 'infoCard');

  it('appears twice per customer and item, even if requested at the same time', async () => {
    // Reading and raising the count must be one step per key. If the three calls overlapped, each
    // would read the same count and all would answer true.
    expect(await Promise.all([ask(), ask(), ask()])).toEqual([true, true, false]);
    expect(localStorage.getItem(key)).toBe('2');
    expect(await PreferencesPersistenceAS.shouldAuthorizationBannerAppear('2', 'infoCard')).toBe(true);
  });

  // A count that isn't a number hides the banner and stays untouched.
  it.each([
    ['0', true, '1'],
    ['many', false, 'many'],
  ])('with %j stored', async (stored, appears, left) => {
    localStorage.setItem(key, stored);
    expect(await ask()).toBe(appears);
    expect(localStorage.getItem(key)).toBe(left);
  });

  it("isn't shown if the storage fails", async () => {
    // Nothing has been counted yet, but the count can't be saved either. Showing the banner anyway
    // would repeat it without limit.
    fillUpStorage(null);
    expect(await ask()).toBe(false);
  });
});

it('on a full phone, what the customer has closed stays closed until the logout', async () => {
  logIn(1);
  fillUpStorage(null);
  // Both are called without their object, so they can't rely on `this`.
  const { getValue, setValue } = PreferencesPersistenceAS;
  await expect(setValue('TUTORIAL', '1', 'home')).rejects.toThrow('full');
  expect(await getValue('TUTORIAL', 'home')).toBe('1');
  KovUser.clear();
  expect(await getValue('TUTORIAL', 'home')).toBeUndefined();
});

describe('the server parameters', () => {
  it('are restored at the next start, unless the server answered first', async () => {
    installShell({ KovRNUtils: { getNicknameAndDeviceId: async () => ({ idDispositivo: 'phone', apelido: '' }) } });
    await QelParametersPersistenceAS.persistParameters({ EVENT_LEVEL: '1' });
    // Imitates a restart: the fields in memory are emptied, while the stored parameters remain.
    Object.assign(QelParametersPersistenceAS, { qelParameters: {}, lastPersisted: undefined });

    await QelParametersPersistenceAS.loadPersistedParameters();
    expect(QelParametersPersistenceAS).toMatchObject({ qelParameters: { EVENT_LEVEL: '1' }, deviceId: 'phone' });
    expect(QelParametersPersistenceAS.lastPersisted).toBeTruthy();

    // Loading starts first but is overtaken by the server's answer. The stored "1" must not
    // replace the newer "3" when it finally arrives.
    const loading = QelParametersPersistenceAS.loadPersistedParameters();
    await QelParametersPersistenceAS.persistParameters({ EVENT_LEVEL: '3' });
    await loading;
    expect(QelParametersPersistenceAS.qelParameters).toEqual({ EVENT_LEVEL: '3' });
  });
});
