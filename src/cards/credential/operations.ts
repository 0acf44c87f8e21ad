import { gateway, mayFindNothing } from '@/core/request';

/** How the card password is sent. */
export interface EntradaValidacaoSenha6 {
  /** Encrypted by the phone's security module, never as typed. */
  senha: string;
  agencia: number;
  numeroPlastico: string;
}

export const requestPassword6Validation = gateway('mbp').post<
  EntradaValidacaoSenha6 & { holder: 'correntista' | 'nao-correntista' },
  object
>('v1/senha/validar/senha6/{holder}', mayFindNothing);
