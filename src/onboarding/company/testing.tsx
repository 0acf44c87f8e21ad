import { AccountManagerPersistenceAS } from '@/core/accounts';
import { press, pushScreen, type } from '@/journeys/flow/testing';
import { standBefore } from '@/journeys/testing';
import { openings, startSandbox } from '@/sandbox';
import type { Task } from '../core/tasks';
import { openingScreens } from '../screens';
import { prepareOpening, showStage } from '../testing';
import { companyOpeningScreens } from './screens';

/** For test files about opening a company's account. */
export const prepareCompanyOpening = () =>
  prepareOpening(openingScreens, companyOpeningScreens, { LoginModal: { screen: () => <p>Login</p> } });

export const CNPJ = '44555666000181';
export const MARINA = '12345678909';

export async function enter(cnpj: string, cpf: string, route = 'OnboardingPJ') {
  await AccountManagerPersistenceAS.loadClients();
  await showStage();
  pushScreen(route);
  await type('CNPJ da empresa', cnpj);
  await type('CPF de quem representa', cpf);
  await press('Continuar');
}

/** A request by Marina's company that has reached this task. */
export function begunUpTo(task: Task) {
  const { bank } = startSandbox();
  const request = openings.beginCompany(bank, { cnpj: CNPJ, cpf: MARINA });
  openings.skipTo(request, task);
  openings.fileOf(request).isPhoneReleased = true;
  return { bank, request, gateway: standBefore(bank) };
}
