import { KovUser } from '@/core/user';
import { type ContaKey, getDetalheConta } from '../account/operations';
import { lastLanguage, loadRotulos } from '../labels/language';
import { completeRotulos } from '../labels/own';
import { getCliente } from '../terms/operations';
import { abroad } from './store';

/** What the first screen stands on. Before the login, which is where a forgotten password is replaced, that is the language. */
export async function start(): Promise<true> {
  const last = await lastLanguage.get();
  // Until the bank has spoken, and also when it doesn't.
  abroad.setState({ idiomaSelecionado: last, rotulos: completeRotulos(last) });
  if (KovUser.isUserLoggedIn()) {
    const { idioma, contas, idCliente, autorizado } = await getCliente();
    abroad.setState({ idCliente, autorizado });
    await Promise.all([loadRotulos(idioma), selectConta(contas[0])]);
  } else {
    await loadRotulos(last);
  }
  abroad.setState({ isStarted: true });
  return true;
}

/** The customer works with this account from now on. */
export async function selectConta({ siglaAgencia, numeroConta }: ContaKey): Promise<void> {
  const contaSelecionada = await getDetalheConta({ siglaAgencia, numeroConta });
  abroad.setState({ contaSelecionada });
}
