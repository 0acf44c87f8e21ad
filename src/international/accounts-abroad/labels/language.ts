import { json, persisted } from '@/core/storage';
import { reload } from '../frame/resources';
import { abroad } from '../frame/store';
import { getRotulos, gravarIdiomaSelecionado } from './operations';
import { completeRotulos, DEFAULT_LANGUAGE, languageOf } from './own';

/** Who has forgotten the password is spoken to in the language chosen last on this phone. */
export const lastLanguage = persisted('ABROAD_LANGUAGE', json(DEFAULT_LANGUAGE), 'device');

/** The texts of the language in which the customer is spoken to. */
export const loadRotulos = async (idioma: string) => speak(idioma, await getRotulos({ idioma }));

/** The customer chooses another language, in which the bank answers from now on too. A failure leaves everything as it was. */
export async function changeLanguage(idioma: string): Promise<void> {
  const dictionary = await getRotulos({ idioma });
  await gravarIdiomaSelecionado(languageRecord(idioma));
  await speak(idioma, dictionary);
  void reload();
}

async function speak(idioma: string, dictionary: Record<string, string>) {
  abroad.setState({ idiomaSelecionado: idioma, rotulos: completeRotulos(idioma, dictionary) });
  await lastLanguage.set(idioma).catch(() => {}); // the bank knows it too
}

/** "en-us" is recorded as "en" and "US", and a code without a country as Brazilian Portuguese. */
export function languageRecord(idioma: string): { idioma: string; pais: string } {
  const [, pais] = idioma.split('-');
  return pais === undefined ? { idioma: 'pt', pais: 'BR' } : { idioma: languageOf(idioma), pais: pais.toUpperCase() };
}
