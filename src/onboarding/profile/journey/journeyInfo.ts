import { json, persisted } from '@/core/storage';

const JOURNEY_INFO_KEY = 'qel-embarque-perfil-qelapp-journey-info';

/** The CPF of an applicant who left the journey unfinished on this phone. */
export const journeyInfo = persisted(JOURNEY_INFO_KEY, json<{ cpf?: string }>({}), 'device');

/** Applicants who return are welcomed back. */
export async function isBack(cpf: string): Promise<boolean> {
  const last = await journeyInfo.get();
  void journeyInfo.set({ cpf });
  return last.cpf === cpf;
}
