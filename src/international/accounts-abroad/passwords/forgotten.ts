import { KovError } from '@/core/errors';
import { scopedStore } from '@/core/state';
import { rotulosNow } from '../frame/store';
import type { Telefone } from '../phones/operations';
import { type ClienteInternacional, enviaSMS, validarCartaoUsuario, verificaCodigoSMSRecebido } from './operations';

/** What the bank has answered to who forgot the password. Codes and passwords never stand here. */
export const esqueciMinhaSenha = scopedStore('session', () => ({
  clienteInternacional: undefined as ClienteInternacional | undefined,
  /** The phone that got the last SMS, whatever is chosen since. */
  codigoTelefoneHabilitadoCliente: 0,
  doisDigitos: '',
}));

/** These answers say twice whether it went well. */
function confirmed<A extends { sucesso: boolean }>(answer: A): A {
  if (!answer.sucesso) throw new KovError(rotulosNow().naoReconhecido, { bankText: rotulosNow().naoReconhecido });
  return answer;
}

/** Gives the phones that can get the code. Who the customer is comes from the login, also at a second try. */
export async function validateCard(who: ClienteInternacional, numeroCartao: string): Promise<Telefone[]> {
  const answer = confirmed(await validarCartaoUsuario({ clienteInternacional: who, numeroCartao }));
  esqueciMinhaSenha.setState({ clienteInternacional: answer.clienteInternacional });
  return answer.listaTelefoneHabilitadoCliente;
}

const client = () => esqueciMinhaSenha.getState().clienteInternacional as ClienteInternacional;

export async function sendCode(codigoTelefoneHabilitadoCliente: number): Promise<void> {
  const answer = confirmed(await enviaSMS({ clienteInternacional: client(), codigoTelefoneHabilitadoCliente }));
  esqueciMinhaSenha.setState({
    clienteInternacional: answer.clienteInternacional,
    codigoTelefoneHabilitadoCliente: answer.codigoTelefoneHabilitadoCliente,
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
