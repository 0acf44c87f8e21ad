import { fetchDossieAsync } from './operations';

export const findRemittance = async (number: number) =>
  (await fetchDossieAsync()).find(({ numeroIdentificadorDossie }) => numeroIdentificadorDossie === number);
