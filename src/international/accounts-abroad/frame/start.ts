import { KovUser } from '@/core/user';
import { type ContaKey, getDetalheConta } from '../account/operations';
import { lastLanguage, loadRotulos } from '../labels/language';
import { completeRotulos } from '../labels/own';
import { type Cliente, getCliente } from '../terms/operations';
import { abroad } from './store';

/** Loads what the first screen needs. Before login, when replacing a forgotten password, that is only the language. */
export async function start(): Promise<true> {
  const last = await lastLanguage.get();
  // Used until the bank's texts have loaded.
  abroad.setState({ idiomaSelecionado: last, rotulos: completeRotulos(last) });
  if (KovUser.isUserLoggedIn()) {
    const { idioma, idCliente, autorizado, contas } = (await getCliente()) as Cliente;
    abroad.setState({ idCliente, autorizado });
    await Promise.all([loadRotulos(idioma), selectConta(contas[0])]);
  } else {
    await loadRotulos(last);
  }
  abroad.setState({ isStarted: true });
  return true;
}

/** Selects the account for all screens. */
export async function selectConta({ siglaAgencia, numeroConta }: ContaKey): Promise<void> {
  abroad.setState({ contaSelecionada: await getDetalheConta({ siglaAgencia, numeroConta }) });
}
