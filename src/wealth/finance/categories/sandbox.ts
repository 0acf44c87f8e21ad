import { answer } from '@/sandbox';
import { categoriesOf, groups } from '../books/catalogue/sandbox';
import { getCategoriesForRecategorization } from './operations';

export const answers = [
  answer(getCategoriesForRecategorization, ({ customer }) => ({ listaGrupo: groups, listaCategoria: categoriesOf(customer) })),
];
