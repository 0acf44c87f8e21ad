import { gateway } from '@/core/request';

interface Who {
  codigoTipoEquipamento: number;
  codigoCliente: string | number;
  /** The company that opens an account; persons have none. */
  codigoEmpresa?: string | number;
}

const opening = gateway('abertura-conta');

export const validateSmsCode = opening.post<Who & { agencia: 0; conta: 0; titularidade: 0; codigoLiberacao: string }>(
  'v1/telefone/validar-sms',
);
export const resendSmsCode = opening.post<Who & { codigoDdd: string; numeroTelefone: string }>('v1/telefone/reenviar-sms');
