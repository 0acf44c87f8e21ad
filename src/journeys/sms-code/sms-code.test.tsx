import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '@/sandbox';
import { pretendKit } from '../testing';
import { maskPhone } from './maskPhone';
import { SmsCode } from './SmsCode';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

test('each new code can be requested a second later than the previous one', async () => {
  startSandbox();
  pretendKit();
  const resend = vi.fn(async () => {});
  render(<SmsCode check={async () => {}} resend={resend} onDone={() => {}} />);
  for (const wait of [60, 61, 62]) {
    screen.getByText(`Reenviar código em ${wait} s`);
    await pass(wait - 1);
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
  await act(async () => phone.emit('AtoSmsReceived', { smsToken: '482913' }));
  expect(check).toHaveBeenCalledExactlyOnceWith('482913');
  expect(onDone).toHaveBeenCalledOnce();
  unmount();
  phone.emit('AtoSmsReceived', { smsToken: '1' });
  expect(check).toHaveBeenCalledOnce();
});

test.each([
  ['61999990000', '(61) *****-0000'],
  ['61 3333 4444', '(61) ****-4444'],
  ['(11) 98888-7777', '(11) *****-7777'],
  ['6133334', ''],
])('of the phone number %s only shows %s', (phone, shown) => {
  expect(maskPhone(phone)).toBe(shown);
});
