/*
 * Enters the benefits screen as a sandbox customer and follows one available and one refused
 * benefit through their sheets.
 */
import { Linking } from 'react-native';
import { expect, test, vi } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { enterScreen, prepareHome } from '@/journeys/flow/testing-bundles';
import { sandbox } from '@/journeys/testing';
import { benefitScreens } from './screens';

prepareHome(new Date(2026, 4, 15, 12), benefitScreens);

test("an available voucher leads to the partner's page, and a refused one says why", async () => {
  const opened = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await enterScreen(() => sandbox.logIn('marina'), 'InsuranceBenefitsScreen');
  await press(/^Desconto na farmácia/);
  await press('RESGATAR');
  // The button doesn't wait for the page to open, so the expectation is retried.
  await vi.waitFor(() => expect(opened).toHaveBeenCalledWith('https://beneficios.kovara.test/farmacia'));
  await press(/^Ingresso de cinema/);
  // The sandbox sends this reason in capitals; the sheet puts it in lower case.
  await see('os ingressos deste mês acabaram.');
});
