import { completed, needed } from '@/core/request';
import { KovUser } from '@/core/user';
import { type ContaKey, getDetalheConta } from '../account/operations';
import { lastLanguage, loadRotulos } from '../labels/language';
import { completeRotulos } from '../labels/own';
import { accountsIn, customerIn, getCliente } from '../terms/operations';
import { abroad } from './store';

/** Loads what the first screen needs. Before login, when replacing a forgotten password, that is only the language. */
export async function start(): Promise<true> {
  const last = await lastLanguage.get();
  // Used until the bank's texts have loaded.
  abroad.setState({ idiomaSelecionado: last, rotulos: completeRotulos(last) });
  if (KovUser.isUserLoggedIn()) {
    const cliente = needed(await getCliente(), 'Não foi possível carregar suas contas. Tente de novo.');
    const { idioma = last, idCliente, autorizado } = customerIn(cliente);
    abroad.setState({ idCliente, autorizado });
    await Promise.all([loadRotulos(idioma), selectConta(accountsIn(cliente)[0])]);
  } else {
    await loadRotulos(last);
  }
  abroad.setState({ isStarted: true });
  return true;
}

/** Selects the account for all screens. What its details leave out is taken from the customer's list of accounts. */
export async function selectConta(listed: ContaKey): Promise<void> {
  const { siglaAgencia, numeroConta } = listed;
  const details = await getDetalheConta({ siglaAgencia, numeroConta });
  abroad.setState({ contaSelecionada: { ...listed, ...completed(details, { siglaAgencia, numeroConta }) } });
}
