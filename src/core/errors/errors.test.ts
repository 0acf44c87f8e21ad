import { expect, onTestFinished, test, vi } from 'vitest';
import { installShell } from '@/core/shell';
import {
  buildErrorMessage,
  CONECTION_ERROR,
  cleanErrorText,
  customerText,
  ErrorHandler,
  endSentences,
  GENERAL_ERROR_MESSAGE,
  inOneLine,
  KovError,
} from '.';

test.each([
  [
    'a failed call',
    new KovError('Negado\nLigue', { title: 'Negado', subject: 'Ligue', errorCode: '52000' }),
    { error: 'Negado', providencia: 'Ligue', errorCode: '52000' },
  ],
  ["a server's object as text", new Error('{"error":"Negado","codigoMensagem":7}'), { error: 'Negado', codigoMensagem: 7 }],
  ['any other error', new Error('12'), { error: '12' }],
  ['an object with a message', { message: 'Negado' }, { error: 'Negado' }],
  ['nothing', undefined, {}],
])('the parts of an error text: %s', (_, error, expected) => {
  expect(buildErrorMessage(error)).toEqual(expected);
});

test.each([
  ['Provedor retornou erro: KovIIBException : Disponível a partir das 08:00', 'Disponível a partir das 08:00'],
  [': KOVIIBEXCEPTION:: Provedor retornou erro: Saldo insuficiente:', 'Saldo insuficiente'],
  ['koviibexception: Aconteceu um problema de conexão', CONECTION_ERROR],
  ['Provedor retornou erro', GENERAL_ERROR_MESSAGE],
  ['', ''],
])('removes technical prefixes but keeps the rest: %s', (text, expected) => {
  expect(cleanErrorText(text)).toBe(expected);
});

test.each([
  ['Saldo insuficiente', 'Deposite antes', 'Saldo insuficiente. Deposite antes'],
  ['Saldo insuficiente.', 'Deposite antes.', 'Saldo insuficiente. Deposite antes.'],
  ['Já pago?', 'Veja o extrato\nou ligue', 'Já pago? Veja o extrato ou ligue'],
  ['Saldo insuficiente', undefined, 'Saldo insuficiente'],
])('what went wrong ends before the advice begins: %s', (title, subject, line) => {
  expect(inOneLine({ title, subject })).toBe(line);
  expect(endSentences([title, subject].filter(Boolean).join('\n')).replaceAll('\n', ' ')).toBe(line);
});

test("customers see the bank's messages but never those for developers", () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect([new KovError('Saldo insuficiente'), new Error('Negado'), 'Negado', undefined].map(customerText)).toEqual([
    'Saldo insuficiente',
    'Negado',
    'Negado',
    '',
  ]);
  const fault = new TypeError("Cannot read properties of undefined (reading 'length')");
  expect(customerText(fault)).toBe(GENERAL_ERROR_MESSAGE);
  expect(log).toHaveBeenCalledExactlyOnceWith(fault);
});

test('unexpected errors are reported once, even if several bundles ask for it', () => {
  const logEntry = vi.fn();
  const leaveBreadCrumb = vi.fn();
  const shown = vi.fn();
  installShell({ fetch, KovRNLoggingUtil: { logEntry }, KovRNAnalyticsCentral: { leaveBreadCrumb } });
  ErrorHandler.init('login');
  ErrorHandler.init('pix');
  const remove = ErrorHandler.addListener(shown);

  const failure = new KovError('Sem resposta', { code: 'TIMEOUT' });
  const fail = () => window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: failure }));
  fail();
  expect(logEntry.mock.calls).toEqual([['login', 'Sem resposta']]);
  expect(leaveBreadCrumb).toHaveBeenCalledOnce();
  expect(shown).toHaveBeenCalledExactlyOnceWith(failure);
  remove();
  fail();
  expect(shown).toHaveBeenCalledOnce();
});

test('a failure after a press or in a timer is reported, but does not close the application on a phone', async () => {
  const native = vi.fn();
  let handler = native;
  const setGlobalHandler = (given: typeof native) => {
    handler = given;
  };
  vi.stubGlobal('ErrorUtils', { getGlobalHandler: () => native, setGlobalHandler });
  onTestFinished(() => void vi.unstubAllGlobals());
  vi.resetModules();
  (await import('./ErrorHandler')).ErrorHandler.init('login');
  const failure = new TypeError('data is undefined');
  handler(failure, true);
  expect(native).toHaveBeenCalledExactlyOnceWith(failure, false);
});
