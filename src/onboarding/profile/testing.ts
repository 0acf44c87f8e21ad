import { beforeEach } from 'vitest';
import '@/bundles/qel-embarque-conta-pf-qelapp';
import '@/bundles/qel-embarque-perfil-qelapp';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { press, see, type } from '@/journeys/flow/testing';
import type { Bank } from '@/sandbox';
import { prepareOpening, showStage } from '../testing';
import { journeyInfo } from './journey/journeyInfo';
import { guestBy, STEPS } from './sandbox';

/** For test files about the journeys that start with the applicant's profile. */
export function prepareProfile() {
  prepareOpening();
  beforeEach(() => journeyInfo.remove());
}

export const CPF = '52998224725';

export async function identify(cpf = CPF) {
  KovBundleNavigation.openBundle(BUNDLES.PERFIL_PF, 'eperUserIdentification');
  await type('CPF', cpf);
  await press('AVANÇAR');
}

export async function greeted(greeting = /Que bom você por aqui/) {
  await see(greeting);
  await press('AVANÇAR');
}

/** Opens the journey for an applicant who has sent everything but these steps from another phone. Then confirms this phone. */
export async function comeBack(bank: Bank, cpf: string, ...missing: string[]) {
  guestBy(bank, cpf).phone = '61988887777';
  for (const step of Object.keys(STEPS)) if (!missing.includes(step)) guestBy(bank, cpf).done.add(step);
  await showStage();
  await identify(cpf);
  await greeted();
  await greeted(/Agora vamos liberar o seu telefone/);
  await type('Informe o código de verificação', '1122');
  await greeted(/Telefone liberado/);
}
