/*
 * Declares the bank requests behind the card steps, from the limit and the next task to the
 * virtual card and the unlocking. Where the bank nests a single number in its answer, `read` takes
 * it out, so the screens receive a plain value. The sandbox answers these same declarations, so a
 * change of shape here affects both sides.
 */
import { Money } from '@/core/text';
import { opening } from '../../core/operations';

type OfRequest = { numeroProtocoloSolicitacaoConta?: number };

export const executeConsultCreditLimit = opening.post<
  OfRequest,
  number,
  { consultarLimiteCredito: { valorMaximoDisponivel: string } }
>('v1/lumeno/limite/consultar', {
  // The limit arrives as text, such as "1500.00", and leaves as a number, which the limit screen
  // both displays and sends back as `valorLimiteConta`.
  read: ({ consultarLimiteCredito }) => Money.reais(Money.cents(consultarLimiteCredito.valorMaximoDisponivel)),
});

export const executeIncludeCreditLimit = opening.post<OfRequest & { diaVencimentoFatura: number; valorLimiteConta: number }>(
  'v1/lumeno/limite/incluir',
  { changes: 'draft' },
);

/** The task whose screen comes next. */
export const consultNextPage = opening.post<OfRequest, number, { consultaCartaoCorrentista: { codigoProximaTela: number } }>(
  'v1/lumeno/proxima-tela',
  { read: ({ consultaCartaoCorrentista }) => consultaCartaoCorrentista.codigoProximaTela },
);

/** The full card number is only shown after login. */
export interface VirtualCard {
  nomeModalidade: string;
  nomePortador: string;
  numeroFinalCartao: string;
  valorLimite: number;
  diaVencimentoFatura?: number;
}

export const findVirtualCard = opening.post<OfRequest, VirtualCard>('v1/lumeno/cartao-virtual');

export const requestCreditCardUnlock = opening.post<{
  numeroProtocoloSolicitacao?: number;
  codigoCliente?: number;
  numeroPlastico: string;
  numeroVerificadorValidadeCartaoIdentificado: 0;
  /**
   * The task that the unlocking belongs to. The sandbox finishes this task as part of the request.
   */
  codigoTarefaSolicitacao: number;
}>('v1/cartao/desbloquear', { changes: true });

/** The error code for a card that has already been unlocked. */
export const ALREADY_UNLOCKED = '6';
