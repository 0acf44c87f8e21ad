/*
 * Plays the bank for possession codes in the sandbox: a request for a new code is accepted and
 * stores nothing, and a confirmation passes when its code equals the shared SMS_CODE.
 */
import { SMS_CODE } from '@/base/device/sandbox';
import { ANY, answer, refuse } from '@/sandbox';
import {
  confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo as confirm,
  gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio as sendNewCode,
} from './operations';

export const answers = [
  answer(sendNewCode, () => {}, {
    fields: { siglaSistemaResponsavelAlteracao: 'QEL', codigoIdentificadorUnicoContaBancoCentralBrasil: ANY },
  }),
  answer(
    confirm,
    ({ body }) => {
      // Returning nothing is the success case.
      if (body.codigoConfirmacaoPosseChave === SMS_CODE) return;
      throw refuse(422, 'Código incorreto', { providencia: `No banco de testes, é sempre ${SMS_CODE}.` });
    },
    { fields: { siglaSistemaResponsavelAlteracao: 'QEL', codigoIdentificadorUnicoContaBancoCentralBrasil: ANY } },
  ),
];
