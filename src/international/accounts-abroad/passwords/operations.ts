import { KovError } from '@/core/errors';
import { AaiRestClient, type Envelope } from '../frame/AaiRestClient';
import { rotulosNow } from '../frame/store';
import type { Telefone, TelefoneKey } from '../phones/operations';

/** Identifies the customer. At first the data come from the login, and after that from the bank's last answer. */
export interface ClienteInternacional {
  textoClienteInternacional: string;
  codigoCliente?: string;
}

interface Sent {
  clienteInternacional: ClienteInternacional;
}
/** What the bank leaves out of its answer is still valid. */
type Answered = Partial<Sent>;
/** Whether the bank has recognised what the customer entered. Some answers only say it with `mensagemSucesso`. */
interface Confirmation {
  sucesso?: boolean;
}
/** Fails if the bank hasn't recognised what was entered. Its message can say why, for example that the card is blocked. */
const recognised = {
  check({ objetoRetorno, textoMensagem }: Envelope<Confirmation>) {
    if (objetoRetorno?.sucesso !== false) return;
    const text = textoMensagem || rotulosNow().naoReconhecido;
    throw new KovError(text, { bankText: text, nothingDone: true });
  },
};
export interface NovaSenha {
  senhaNova: string;
  senhaNovaConfirmacao: string;
}

export const validarCartaoUsuario = AaiRestClient.post<
  Sent & { numeroCartao: string },
  Answered & { listaTelefoneHabilitadoCliente?: Telefone[] } & Confirmation
>('recuperarSenha/validarUsuario', recognised);
/** The first two digits of the code are shown here, and the customer types the other four from the SMS. */
export const enviaSMS = AaiRestClient.post<
  Sent & TelefoneKey,
  Answered & TelefoneKey & { chaveSMSHabilitacaoCelularDoisDigitosGerada: string } & Confirmation
>('recuperarSenha/enviarSMS', recognised);
export const verificaCodigoSMSRecebido = AaiRestClient.post<
  Sent & TelefoneKey & { chaveSMSRecebidoInformado: string },
  Confirmation | undefined
>('recuperarSenha/verificarCodigoSMS', recognised);
export const definirNovaSenha = AaiRestClient.post<Sent & NovaSenha, void>('recuperarSenha/definirNovaSenha', { changes: true });

export const alterarSenhaUsuario = AaiRestClient.post<{ senhaAntiga: string } & NovaSenha, void>('recuperarSenha/alterarSenha', {
  changes: true,
});
