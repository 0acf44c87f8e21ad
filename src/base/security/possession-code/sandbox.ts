import { answer, refuse } from '@/sandbox';
import {
  confirmarPosseChaveContaTransacaoNegocioSistemaPagamentoInstantaneo as confirm,
  gerarNovoCodigoConfirmacaoPosseChaveContaTransacaoNegocio as sendNewCode,
} from './operations';

const CODE = '112233';

export const answers = [
  answer(sendNewCode, () => {}),
  answer(confirm, ({ body }) => {
    if (body.codigoConfirmacaoPosseChave === CODE) return;
    throw refuse(422, 'Código incorreto', { providencia: `No banco de testes, é sempre ${CODE}.` });
  }),
];
