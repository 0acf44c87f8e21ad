import { gateway } from '@/core/request';

/** How the card password travels. */
export interface EntradaValidacaoSenha6 {
  /** Converted by the phone's security layer, never as it was typed. */
  senha: string;
  agencia: number;
  numeroPlastico: string;
}

export const requestPassword6Validation = gateway('mbp').post<
  EntradaValidacaoSenha6 & { holder: 'correntista' | 'nao-correntista' },
  object
>('v1/senha/validar/senha6/{holder}');
