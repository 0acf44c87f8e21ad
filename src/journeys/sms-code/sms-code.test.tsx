/*
 * Tests when the SMS code field sends a code by itself, when it waits for the button, and when a
 * new code can be requested. The clock is fake, so minutes of waiting pass at once, and emitting
 * `AtoSmsReceived` plays the part of the phone that reads the message. The last test covers the
 * masking of phone numbers.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '@/sandbox';
import { pretendKit } from '../testing';
import { maskPhone } from './maskPhone';
import { SmsCode } from './SmsCode';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * The fake clock also moves `Date.now`, from which the countdown is calculated.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

test('each new code can be requested a second later than the previous one', async () => {
  startSandbox();
  pretendKit();
  const resend = vi.fn(async () => {});
  render(<SmsCode check={async () => {}} resend={resend} onDone={() => {}} />);
  for (const wait of [60, 61, 62]) {
    screen.getByText(`Reenviar código em ${wait} s`);
    await pass(wait - 1);
    // The link is disabled while a second is left, so this press must not add to the 3 calls.
    fireEvent.click(screen.getByText('Reenviar código em 1 s'));
    await pass(1);
    fireEvent.click(screen.getByText('Reenviar código'));
  }
  expect(resend).toHaveBeenCalledTimes(3);
});

test('a code read by the phone is checked immediately, but not after the customer has left', async () => {
  const { phone } = startSandbox();
  pretendKit();
  const check = vi.fn(async () => {});
  const onDone = vi.fn();
  const { unmount } = render(<SmsCode check={check} resend={async () => {}} onDone={onDone} />);
  await act(async () => phone.emit('AtoSmsReceived', { smsToken: '482913  ' }));
  expect(check).toHaveBeenCalledExactlyOnceWith('482913');
  expect(onDone).toHaveBeenCalledOnce();
  // Deleting a digit of it isn't pasting.
  await act(async () => fireEvent.change(screen.getByLabelText('Código recebido'), { target: { value: '48291' } }));
  expect(check).toHaveBeenCalledOnce();
  unmount();
  // A code read by the phone is sent whatever its length, so even "1" would reach `check` if the
  // field were still listening.
  phone.emit('AtoSmsReceived', { smsToken: '1' });
  expect(check).toHaveBeenCalledOnce();
});

test("typed digits aren't sent before the customer has finished, because codes differ in length", async () => {
  startSandbox();
  pretendKit();
  const check = vi.fn(async () => {});
  const typeOn = (...texts: string[]) => {
    for (const value of texts) fireEvent.change(screen.getByLabelText('Código recebido'), { target: { value } });
  };
  // During an event, React doesn't draw. Busy phones also report several keys before that.
  const typeQuickly = () => typeOn('4', '48', '482', '4829');
  render(
    <>
      <button type="button" onClick={typeQuickly}>
        Digitar
      </button>
      <SmsCode check={check} onDone={() => {}} />
    </>,
  );
  // Compared with the drawn text, still empty, "482" would have 3 new digits and be sent as
  // pasted. Compared with "48" it has one.
  fireEvent.click(screen.getByText('Digitar'));
  typeOn('48291', '482913', '4829137', '48291375');
  expect(check).not.toHaveBeenCalled();
  await act(async () => fireEvent.click(screen.getByText('CONFIRMAR')));
  expect(check).toHaveBeenCalledExactlyOnceWith('48291375');

  // Correcting a digit isn't pasting.
  typeOn('4291375', '47291375');
  // "47291375" first differs from "4291375" at its second digit, but the former text ends with the
  // remaining "291375", so only one digit was put in.
  expect(check).toHaveBeenCalledOnce();
  // All 4 digits are new and the former text doesn't end with "521", so this counts as pasted.
  await act(async () => typeOn('5521'));
  expect(check).toHaveBeenLastCalledWith('5521');
});

test('a code that moves money is only sent by the button', async () => {
  const { phone } = startSandbox();
  pretendKit();
  const check = vi.fn(async () => {});
  const texts = { label: 'Código', confirm: 'Transferir R$ 10,00' };
  render(<SmsCode waitsForPress texts={texts} check={check} onDone={() => {}} />);
  fireEvent.change(screen.getByLabelText('Código'), { target: { value: '482913' } });
  // Differs from the pasted code in its last digit, to show which of the two the button sends.
  await act(async () => phone.emit('AtoSmsReceived', { smsToken: '482914' }));
  expect(check).not.toHaveBeenCalled();
  await act(async () => fireEvent.click(screen.getByText('Transferir R$ 10,00')));
  expect(check).toHaveBeenCalledExactlyOnceWith('482914');
});

// All but 6 digits become stars: 11 digits give 5 stars, 10 give 4. Seven digits are too few to
// show anything.
test.each([
  ['61999990000', '(61) *****-0000'],
  ['61 3333 4444', '(61) ****-4444'],
  ['(11) 98888-7777', '(11) *****-7777'],
  ['6133334', ''],
])('of the phone number %s only shows %s', (phone, shown) => {
  expect(maskPhone(phone)).toBe(shown);
});
