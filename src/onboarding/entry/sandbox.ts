import { answerAnyone, openings } from '@/sandbox';
import { startRequest } from './operations';

export const answers = [
  answerAnyone(startRequest, ({ body, bank }) => {
    const request =
      openings.findOpen(bank, body.numeroCpfPessoa) ??
      openings.begin(bank, openings.productOf(body.codigoProdutoOferta), { cpf: body.numeroCpfPessoa, name: body.nomeCliente });
    return openings.describe(request);
  }),
];
