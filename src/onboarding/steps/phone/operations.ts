import { opening } from '../../core/operations';

/** A mobile number, in digits. */
export interface Phone {
  ddd: string;
  phoneNumber: string;
}

interface OfTask {
  numeroProtocoloSolicitacaoConta?: number;
  numeroTarefaSolicitacaoConta: number;
}

export const sendSmsCode = opening.post<
  OfTask & {
    codigoCliente?: number;
    tipoEquipamento: number;
    numeroDDDCelular: string;
    numeroCelular: string;
    codigoTipoSolicitacaoConta: number;
    numeroCpfSecretariaReceitaFederal?: string;
  }
>('v1/telefone/enviar-sms');

/** Beside these fields their bodies say whose request it is, each kind of request in its own way. */
export const resendSmsCode = opening.post<{ codigoTipoEquipamento: number; codigoDdd: string; numeroTelefone: string }>(
  'v1/telefone/reenviar-sms',
);
export const validateSmsCode = opening.post<{ codigoTipoEquipamento: number; titularidade: 0; codigoLiberacao: string }>(
  'v1/telefone/validar-sms',
);

export const saveWhatsappOptIn = opening.post<{ numeroProtocoloSolicitacaoConta?: number; ddd: string; cellPhone: string }>(
  'v1/whatsapp/opt-in',
);

export const registerEmail = opening.post<{
  codigoTipoSolicitacaoConta: number;
  numeroCpfSRF?: string;
  numeroProtocoloAberturaConta?: number;
  numeroTarefaAberturaConta: number;
  codigoCliente?: number;
  textoEmail: string;
}>('v1/email/cadastrar');
