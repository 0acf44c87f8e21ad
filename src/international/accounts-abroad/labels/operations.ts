/*
 * Fetches a language's dictionary and stores the customer's choice of language at the bank.
 */
import { AaiRestClient } from '../frame/AaiRestClient';

export const getRotulos = AaiRestClient.get<{ idioma: string }, Record<string, string>>('rotulos/{idioma}');
export const gravarIdiomaSelecionado = AaiRestClient.put<{ idioma: string; pais: string }, void>(
  'usuario/gravarIdioma/{idioma}/{pais}',
);
