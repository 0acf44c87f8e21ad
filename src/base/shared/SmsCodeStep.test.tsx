/*
 * Checks what the customer sees when a code can't be sent again, with fake timers in place of real
 * waiting. The kind of error makes the difference: after a plain one a new attempt is possible at
 * once, after an uncertain one the countdown runs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { KovError } from '@/core/errors';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { SmsCodeStep } from './SmsCodeStep';

/**
 * Wrapped in act, so that React has applied the updates caused by timers and promises before the
 * test looks at the screen.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

test("if no new code was sent, the customer is told once and doesn't have to wait for the next attempt", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  startSandbox();
  pretendKit();
  // The first code is sent, which leads to the step for typing it. Every later attempt fails.
  const send = vi.fn().mockResolvedValueOnce({}).mockRejectedValue(new Error('Limite'));
  const onSendError = vi.fn();
  const navigation: any = { addListener: () => () => {}, goBack() {} };
  const props = { navigation, phones: [{ id: '1', label: '(61) *****-0000' }], check: async () => {}, onDone() {} };
  render(<SmsCodeStep {...props} send={send} onSendError={onSendError} />);
  fireEvent.click(screen.getByText('Enviar código'));
  await pass(0);
  // The button for sending again can be pressed after 60 seconds.
  await pass(60);
  fireEvent.click(screen.getByText('Reenviar código'));
  await pass(1);
  expect(onSendError).toHaveBeenCalledOnce();
  screen.getByText('Reenviar código');
});

test("if nobody knows whether the code was sent, the customer can type it, and doesn't ask for a second one at once", async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  startSandbox();
  const { saw } = pretendKit();
  // With wasChanging the code may have been sent despite the error, so even the first attempt has
  // to lead to the step for typing it.
  const send = vi.fn().mockRejectedValue(new KovError('Tempo esgotado', { wasChanging: true }));
  const navigation: any = { addListener: () => () => {}, goBack() {} };
  const props = { navigation, phones: [{ id: '1', label: '(61) *****-0000' }], check: async () => {}, onDone() {} };
  render(<SmsCodeStep {...props} send={send} />);
  fireEvent.click(screen.getByText('Enviar código'));
  await pass(1);
  expect(saw.join()).toContain('Ainda não sabemos se o código foi enviado');
  await pass(60);
  fireEvent.click(screen.getByText('Reenviar código'));
  await pass(1);
  // The text now goes on with the time left, unlike the plain label that the first test finds.
  screen.getByText(/^Reenviar código em/);
});
