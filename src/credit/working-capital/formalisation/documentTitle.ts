import { upperFirst } from '@/core/text';

const PREPOSITIONS = ['de', 'da', 'das', 'do', 'dos', 'em', 'na', 'nas', 'no', 'nos', 'com', 'para', 'por', 'sem', 'sobre'];
const ARTICLES_AND_CONJUNCTIONS = ['a', 'as', 'o', 'os', 'ao', 'aos', 'e', 'ou'];

const isSmall = (word: string) => PREPOSITIONS.includes(word) || ARTICLES_AND_CONJUNCTIONS.includes(word);

/** The bank sends the names of documents in capitals and without accents, for example "CEDULA DE CREDITO BANCARIO". */
export const documentTitle = (name = 'Documento') =>
  name
    .toLowerCase()
    .split(' ')
    .map((word) => (isSmall(word) ? word : upperFirst(word)))
    .join(' ')
    .replace('Cedula', 'Cédula')
    .replace('Credito', 'Crédito')
    .replace('Bancario', 'Bancário');
