import { scopedStore } from '@/core/state';
import type { Telefone } from '../phones/operations';
import { type ClienteInternacional, enviaSMS, validarCartaoUsuario, verificaCodigoSMSRecebido } from './operations';

/** The bank's answers while the customer replaces a forgotten password. It must not contain codes or passwords. */
export const esqueciMinhaSenha = scopedStore('session', () => ({
  clienteInternacional: undefined as ClienteInternacional | undefined,
  /** The phone that received the last SMS, even if the customer has selected a different one since. */
  codigoTelefoneHabilitadoCliente: 0,
  doisDigitos: '',
}));

/** Returns the phones that can receive the code. `who` comes from the login. */
export async function validateCard(who: ClienteInternacional, numeroCartao: string): Promise<Telefone[]> {
  const answer = await validarCartaoUsuario({ clienteInternacional: who, numeroCartao });
  esqueciMinhaSenha.setState({ clienteInternacional: answer.clienteInternacional ?? who });
  return answer.listaTelefoneHabilitadoCliente ?? [];
}

const client = () => esqueciMinhaSenha.getState().clienteInternacional as ClienteInternacional;

export async function sendCode(codigoTelefoneHabilitadoCliente: number): Promise<void> {
  const answer = await enviaSMS({ clienteInternacional: client(), codigoTelefoneHabilitadoCliente });
  esqueciMinhaSenha.setState({
    clienteInternacional: answer.clienteInternacional ?? client(),
    codigoTelefoneHabilitadoCliente,
    doisDigitos: answer.chaveSMSHabilitacaoCelularDoisDigitosGerada,
  });
}

export async function checkCode(chaveSMSRecebidoInformado: string): Promise<void> {
  const { codigoTelefoneHabilitadoCliente } = esqueciMinhaSenha.getState();
  await verificaCodigoSMSRecebido({
    clienteInternacional: client(),
    codigoTelefoneHabilitadoCliente,
    chaveSMSRecebidoInformado,
  });
}
