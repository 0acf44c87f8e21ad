import { ANY, answer } from '@/sandbox';
import { activeKeysOf, keysOf } from './directory/sandbox';
import { getUserKeys, listClientKeys } from './operations';

export const answers = [
  answer(
    getUserKeys,
    ({ bank, customer }) => ({ listaDict: activeKeysOf(bank, customer).map(({ text }) => ({ identificadorBacen: text })) }),
    { fields: { pjLogado: ANY } },
  ),
  answer(listClientKeys, ({ bank, customer }) => ({ quantidadeRegistro: keysOf(bank, customer).length }), {
    fields: { numeroChamado: ANY },
  }),
];
