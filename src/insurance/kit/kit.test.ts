/*
 * Tests the helpers of this folder: parsing and writing texts, reading a document answer, and the
 * authorisation gates. The text and document tests call plain functions and need no setup. The
 * gate tests replace navigation with spies, so that they can count what would have been opened or
 * closed, and the last one runs the hook against the sandbox after a login.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { AuthorizedBundleNavigation } from '@/core/authorisation';
import { KovBundleNavigation } from '@/core/bundles';
import { KovNavigation, KovRenderer } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { protectionAuthorizationGate, residentialAuthorizationGate, useGate } from './gates';
import { adaptDocumentContent } from './operations';
import { isJsonText, padTaxNumber, uriToJson, writePlace } from './texts';

// Without this, the spies of one gate case would stay in place and keep their recorded calls for
// the next.
afterEach(() => vi.restoreAllMocks());

// Only the first "=" separates name and value, so `a=b=c` gives "b=c". `%20` is decoded, but `%26`
// stands for a reserved character and stays encoded, and "+" doesn't become a space. When a name
// repeats, the last value wins.
test.each([
  ['a=1&b=x%20y', { a: '1', b: 'x y' }],
  ['a=x%26y&q=a+b', { a: 'x%26y', q: 'a+b' }],
  ['a=1&a=b=c\\n"', { a: 'b=c\\n"' }],
])('the query %s is parsed without changing any value', (text, record) => expect(uriToJson(text)).toEqual(record));

// The first two have no "=", since splitting an empty text still gives one empty pair. The third
// fails in `decodeURI`, because its percent sign isn't followed by two hex digits.
test.each(['a', '', 'a=%'])('"%s" isn\'t a query', (text) => expect(() => uriToJson(text)).toThrow());

// A quoted number counts as JSON because its quotes keep `Number` from reading it, and `null`
// counts because `Number('null')` is NaN. `123` and `1e3` do parse, but are numbers.
test('JSON parameters are distinguished from queries and numbers', () => {
  expect(['{"a":1}', '"123"', 'null', '123', '1e3', '', 'a=1'].map(isJsonText)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
    false,
  ]);
});

// The length decides the target: 9 digits are padded to 11, 12 digits to 14, and 14 digits stay as
// they are.
test('numbers get their lost leading zeros back', () => {
  expect([123456789, 191000000191, 11222333000181].map(padTaxNumber)).toEqual([
    '00123456789',
    '00191000000191',
    '11222333000181',
  ]);
});

// The numeric `cep` has lost its leading zero and is written with it again. An empty one leaves no
// trailing comma.
test('a place is written without what is missing', () => {
  const town = { city: 'Brejinho', state: 'PE' };
  expect([writePlace({ ...town, district: 'Centro', cep: 1234567 }), writePlace({ ...town, cep: '' })]).toEqual([
    'Centro, Brejinho/PE, 01.234-567',
    'Brejinho/PE',
  ]);
});

// The content exists in both places and the outer one wins, while the name is found only in the
// attachment.
test("a document's own fields take precedence over its attachment, and a document without content is an error", () => {
  expect(adaptDocumentContent({ conteudo: 'A', anexo: { conteudo: 'B', nome: 'b.pdf' } })).toMatchObject({
    resource: 'A',
    fileName: 'b.pdf',
  });
  expect(() => adaptDocumentContent({})).toThrow();
});

// The columns are the gate, whether the phone is authorised, the expected `render` calls, and how
// often the bundle is closed.
test.each([
  [residentialAuthorizationGate, true, [], 0],
  [residentialAuthorizationGate, false, [['tela/SeguroResidencial/entrada']], 0],
  [protectionAuthorizationGate, false, [['tela/AutorizacaoParaTransacoesFinanceiras/entrada']], 1],
])(
  "the check only opens a native screen if the phone hasn't been released (%#)",
  (gate, isAuthorized, rendered, closedBundles) => {
    vi.spyOn(AuthorizedBundleNavigation, 'isAuthorized').mockReturnValue(isAuthorized);
    // A closed module is enough for `closeInsuranceFlow`, so the residential gate leaves the
    // bundle open. The protection gate closes the bundle itself, hence the 1 in its row.
    vi.spyOn(KovNavigation, 'moduleClose').mockReturnValue(true);
    const render = vi.spyOn(KovRenderer, 'render').mockImplementation(vi.fn());
    const close = vi.spyOn(KovBundleNavigation, 'closeBundle').mockImplementation(() => {});
    expect(gate()).toEqual({ isUserFinancialTransactionAuthorized: isAuthorized });
    expect(render.mock.calls).toEqual(rendered);
    expect(close).toHaveBeenCalledTimes(closedBundles);
  },
);

test('a sale opens on a phone that has been released, even if the login left that open', async () => {
  await startSandbox().logIn('marina');
  // Set after the login, so that the status is still unsettled when the hook mounts.
  KovUser.statusAuthorizationFinancialTransactions = 'SEM_CONSULTA';
  const render = vi.spyOn(KovRenderer, 'render').mockImplementation(vi.fn());
  const { result } = renderHook(() => useGate(protectionAuthorizationGate));
  // The hook starts out closed and opens only after a timer and `settleStatus`, so the result has
  // to be awaited.
  await waitFor(() => expect(result.current).toBe(true));
  expect(render).not.toHaveBeenCalled();
});
