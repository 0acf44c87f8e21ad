/*
 * Takes the switch through a cancelled attempt, a successful one and switching off, once for each
 * of three sandbox customers. The three parts build on each other: the last needs the biometry
 * that the second has enabled.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { hasBiometry } from '@/base/login';
import { KovUser } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { pressEnter } from '@/journeys/flow/testing';
import { pretendKit } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { BiometrySwitch } from './BiometrySwitch';

test.each(['marina', 'rafael', 'aurora'] as const)(
  '%s can only turn on the fingerprint login with the password, and turn it off without',
  async (name) => {
    // The cases share the global KovUser, so the customer of the previous case must be gone before
    // the next one logs in.
    KovUser.clear();
    pretendKit();
    await startSandbox().logIn(name);
    const { account } = KovUser;
    if (!account) throw new Error('Nobody is logged in');
    render(
      <>
        <BiometrySwitch account={account} />
        <OverlayHost />
      </>,
    );
    const isOn = () => (screen.getByRole('switch') as HTMLInputElement).checked;
    const turn = () => fireEvent.click(screen.getByRole('switch'));

    turn();
    await screen.findByLabelText(/^Senha .*de 8 dígitos/);
    // The switch already shows the wanted state while the password is being asked for. Closing the
    // dialog yields no success, so it falls back to off.
    expect(isOn()).toBe(true);
    fireEvent.click(screen.getByLabelText('Fechar'));
    await waitFor(() => expect(isOn()).toBe(false));

    turn();
    const field = await screen.findByLabelText(/^Senha .*de 8 dígitos/);
    // Submitting the empty field must only show the error. The same field is then filled in, so
    // the dialog has to survive this.
    await pressEnter();
    await screen.findByText(/^O campo Senha .*de 8 dígitos é obrigatório\.$/);
    fireEvent.change(field, { target: { value: '11223344' } });
    await pressEnter();
    await waitFor(() => expect(hasBiometry(account)).toBe(true));
    expect(isOn()).toBe(true);

    turn();
    await waitFor(() => expect(hasBiometry(account)).toBe(false));
  },
);
