import { withCaptcha } from '../core/captcha';
import type { RequestAnswer } from '../core/client';
import { opening } from '../core/operations';

export const startRequest = opening.post<
  { numeroCpfPessoa: string; nomeCliente: string; codigoProdutoOferta?: number; indicadorEstudante: 'S' | 'N' },
  RequestAnswer
>('v1/protocolo/iniciar', { ...withCaptcha, empty: 'Não foi possível comunicar com o servidor. Tente novamente mais tarde.' });
