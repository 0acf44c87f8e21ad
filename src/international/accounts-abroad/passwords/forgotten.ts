import { KovError } from '@/core/errors';
import { scopedStore } from '@/core/state';
import { rotulosNow } from '../frame/store';
import type { Telefone } from '../phones/operations';
import {
  type ClienteInternacional,
  type Confirmation,
  enviaSMS,
  validarCartaoUsuario,
  verificaCodigoSMSRecebido,
} from './operations';

/** The bank's answers while the customer replaces a forgotten password. It must not contain codes or passwords. */
export const esqueciMinhaSenha = scopedStore('session', () => ({
  clienteInternacional: undefined as ClienteInternacional | undefined,
  /** The phone that received the last SMS, even if the customer has selected a different one since. */
  codigoTelefoneHabilitadoCliente: 0,
  doisDigitos: '',
}));

/** Fails if the bank hasn't recognised what the customer entered. */
function confirmed<A extends Confirmation | undefined>(answer: A): A {
  if (answer?.sucesso === false) throw new KovError(rotulosNow().naoReconhecido, { bankText: rotulosNow().naoReconhecido });
  return answer;
}

/** Returns the phones that can receive the code. `who` comes from the login. */
export async function validateCard(who: ClienteInternacional, numeroCartao: string): Promise<Telefone[]> {
  const answer = confirmed(await validarCartaoUsuario({ clienteInternacional: who, numeroCartao }));
  esqueciMinhaSenha.setState({ clienteInternacional: answer.clienteInternacional });
  return answer.listaTelefoneHabilitadoCliente ?? [];
}

const client = () => esqueciMinhaSenha.getState().clienteInternacional as ClienteInternacional;

export async function sendCode(codigoTelefoneHabilitadoCliente: number): Promise<void> {
  const answer = confirmed(await enviaSMS({ clienteInternacional: client(), codigoTelefoneHabilitadoCliente }));
  esqueciMinhaSenha.setState({
    clienteInternacional: answer.clienteInternacional,
    codigoTelefoneHabilitadoCliente,
    doisDigitos: answer.chaveSMSHabilitacaoCelularDoisDigitosGerada,
  });
}

export async function checkCode(chaveSMSRecebidoInformado: string): Promise<void> {
  const { codigoTelefoneHabilitadoCliente } = esqueciMinhaSenha.getState();
  confirmed(
    await verificaCodigoSMSRecebido({
      clienteInternacional: client(),
      codigoTelefoneHabilitadoCliente,
      chaveSMSRecebidoInformado,
    }),
  );
}
