import { AaiRestClient } from '../frame/AaiRestClient';
import type { Telefone } from '../phones/operations';

/** Who the customer is: as the login knows it at first, and then as the bank has answered it. */
export interface ClienteInternacional {
  textoClienteInternacional: string;
  codigoCliente?: string | number;
}

interface Sent {
  clienteInternacional: ClienteInternacional;
}
interface Phone {
  codigoTelefoneHabilitadoCliente: number;
}

export interface NovaSenha {
  senhaNova: string;
  senhaNovaConfirmacao: string;
}

export const validarCartaoUsuario = AaiRestClient.post<
  Sent & { numeroCartao: string },
  Sent & { listaTelefoneHabilitadoCliente: Telefone[]; sucesso: boolean }
>('recuperarSenha/validarUsuario');
/** The customer sees the first two digits of the key here, and types the other four from the SMS. */
export const enviaSMS = AaiRestClient.post<
  Sent & Phone,
  Sent & Phone & { chaveSMSHabilitacaoCelularDoisDigitosGerada: string; sucesso: boolean }
>('recuperarSenha/enviarSMS');
export const verificaCodigoSMSRecebido = AaiRestClient.post<
  Sent & Phone & { chaveSMSRecebidoInformado: string },
  { sucesso: boolean }
>('recuperarSenha/verificarCodigoSMS');
export const definirNovaSenha = AaiRestClient.post<Sent & NovaSenha, void>('recuperarSenha/definirNovaSenha', { changes: true });

export const alterarSenhaUsuario = AaiRestClient.post<{ senhaAntiga: string } & NovaSenha, void>('recuperarSenha/alterarSenha', {
  changes: true,
});
