/*
 * Checks the texts that customers read after a failure, and how failures that nobody caught are
 * reported. `ErrorHandler` remembers in its own module that it is installed, so the tests share
 * that state. The browser test installs it on the window first, and the phone test then loads a
 * fresh copy of the module to install it again.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { kit, registerKit } from '@/core/ports';
import { installShell } from '@/core/shell';
import { customerText, ErrorHandler, endSentences, FAULT_MESSAGE, GENERAL_ERROR_MESSAGE, inOneLine, KovError } from '.';

// In the third row the question mark already ends the title, so no full stop is added. The line
// break before "ou" isn't followed by a capital letter, so it only becomes a space.
test.each([
  ['Saldo insuficiente', 'Deposite antes', 'Saldo insuficiente. Deposite antes'],
  ['Saldo insuficiente.', 'Deposite antes.', 'Saldo insuficiente. Deposite antes.'],
  ['Já pago?', 'Veja o extrato\nou ligue', 'Já pago? Veja o extrato ou ligue'],
  ['Saldo insuficiente', undefined, 'Saldo insuficiente'],
])('what went wrong ends before the advice begins: %s', (title, subject, line) => {
  expect(inOneLine({ title, subject })).toBe(line);
  expect(endSentences([title, subject].filter(Boolean).join('\n')).replaceAll('\n', ' ')).toBe(line);
});

test('customers read what was written for them, and never a message for developers', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Only an `Error` that isn't a `KovError` gets the general text. Plain objects and strings pass
  // through, and `undefined` becomes an empty text.
  const texts = [new KovError('Saldo insuficiente'), { message: 'Negado' }, 'Negado', undefined].map(customerText);
  expect(texts).toEqual(['Saldo insuficiente', 'Negado', 'Negado', '']);
  const fault = new Error('Minified React error #31');
  expect(customerText(fault)).toBe(GENERAL_ERROR_MESSAGE);
  expect(log).toHaveBeenCalledExactlyOnceWith(fault);
});

test('unexpected errors are reported once, even if several bundles ask for it', () => {
  const logEntry = vi.fn();
  const leaveBreadCrumb = vi.fn();
  const shown = vi.fn();
  installShell({ KovRNLoggingUtil: { logEntry }, KovRNAnalyticsCentral: { leaveBreadCrumb } });
  const alert = vi.fn();
  registerKit({ ...kit(), KovAlert: { ...kit().KovAlert, alert } });
  ErrorHandler.init('login');
  // This second call returns early. Otherwise each failure would be logged twice, the second time
  // under "pix".
  ErrorHandler.init('pix');
  const remove = ErrorHandler.addListener(shown);

  const failure = new KovError('Sem resposta', { code: 'TIMEOUT' });
  // The handler reads nothing but `reason` from this event, so a plain event that carries one is
  // enough.
  const fail = (reason: Error = failure) => window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason }));
  fail();
  expect(logEntry.mock.calls).toEqual([['login', 'Sem resposta']]);
  expect(leaveBreadCrumb).toHaveBeenCalledOnce();
  expect(shown).toHaveBeenCalledExactlyOnceWith(failure);
  remove();
  fail();
  expect(shown).toHaveBeenCalledOnce();

  // A failed request may be one that nobody waits for. But a fault in our own code can stop what the customer has asked for.
  expect(alert).not.toHaveBeenCalled();
  fail(new TypeError('answer.account is undefined'));
  expect(alert).toHaveBeenCalledExactlyOnceWith(FAULT_MESSAGE, 'ERROR');
});

test('a failure after a press or in a timer is reported, but does not close the application on a phone', async () => {
  const native = vi.fn();
  let handler = native;
  const setGlobalHandler = (given: typeof native) => {
    handler = given;
  };
  // The handler chooses between phone and browser while it is being installed, so this global must
  // exist before `init`.
  vi.stubGlobal('ErrorUtils', { getGlobalHandler: () => native, setGlobalHandler });
  onTestFinished(() => void vi.unstubAllGlobals());
  // Without a fresh module, `init` would find itself installed and return, and `handler` would
  // stay `native`.
  vi.resetModules();
  (await import('./ErrorHandler')).ErrorHandler.init('login');
  const failure = new TypeError('data is undefined');
  handler(failure, true);
  expect(native).toHaveBeenCalledExactlyOnceWith(failure, false);
});
