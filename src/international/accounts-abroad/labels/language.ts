import { LoginEnded } from '@/core/errors';
import { json, persisted } from '@/core/storage';
import { abroad } from '../frame/store';
import { getRotulos, gravarIdiomaSelecionado } from './operations';
import { completeRotulos, DEFAULT_LANGUAGE, languageOf } from './own';

/** The language last chosen on this phone, for customers who aren't logged in because they have forgotten their password. */
export const lastLanguage = persisted('ABROAD_LANGUAGE', json(DEFAULT_LANGUAGE), 'device');

/** Loads the texts in the customer's language. If that fails, the app's own texts are enough to go on. */
export async function loadRotulos(idioma: string): Promise<void> {
  const dictionary = await getRotulos({ idioma }).catch((error) => {
    // After a logout, the language would apply to the next customer.
    if (error instanceof LoginEnded) throw error;
    return {};
  });
  speak(idioma, dictionary);
}

/** Changes the language of the app and of the bank's answers. If something fails, nothing changes. */
export async function changeLanguage(idioma: string): Promise<void> {
  const dictionary = await getRotulos({ idioma });
  await gravarIdiomaSelecionado(languageRecord(idioma));
  speak(idioma, dictionary);
}

function speak(idioma: string, dictionary?: Record<string, string>) {
  abroad.setState({ idiomaSelecionado: idioma, rotulos: completeRotulos(idioma, dictionary) });
  void lastLanguage.set(idioma);
}

/** Converts "en-us" to "en" and "US". Without a country, Brazilian Portuguese is used. */
export function languageRecord(idioma: string): { idioma: string; pais: string } {
  const [, pais] = idioma.split('-');
  return pais === undefined ? { idioma: 'pt', pais: 'BR' } : { idioma: languageOf(idioma), pais: pais.toUpperCase() };
}
