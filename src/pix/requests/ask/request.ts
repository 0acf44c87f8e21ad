import { DateUtil } from '@/core/date';
import { capitalizeWithExceptions, Money } from '@/core/text';
import { order } from '@/journeys/order/order';
import { chargesChanged } from '../../charges';
import {
  type CreatedCharge,
  createPixDynamicRequest,
  getTransactionRequestDetailsV3,
  getTransactionsRequests,
  OWN_SYSTEM,
  YOUTH_MARK,
} from '../../charges/operations';
import { today } from '../../shared/customer';
import { DATES } from '../../shared/tables';
import type { Responsible } from '../operations';

/** Whom the customer asks, and by which of their own keys the money comes. */
export interface Parties {
  responsible: Responsible;
  key: string;
}

/** What the screen of a created request is opened with. */
export interface CreatedRequest {
  serviceResponse: CreatedCharge;
  textoSolicitacao: string;
  /** What the money is for. */
  description?: string;
  codigoClienteVinculoDevedor: number;
  responsibleName: string;
  /** In cents. */
  amount: number;
}

export const nameOf = ({ nomeCliente }: Responsible) => capitalizeWithExceptions(nomeCliente);

/** A request is a charge to the adult's CPF that lasts a day. The adult may give another amount than was asked for. */
export async function requestMoney(
  { responsible, key }: Parties,
  amount: number,
  purpose = '',
): Promise<CreatedRequest | undefined> {
  const description = purpose.trim() || undefined;
  const textoSolicitacao = description ?? 'Pedido de dinheiro';
  const conciliation = `${YOUTH_MARK}${Date.now()}`;
  // Sent twice, it could be paid twice.
  const ending = await order({
    showsEnding: false,
    send: () =>
      createPixDynamicRequest({
        pj: false,
        textoDescricaoCobranca: textoSolicitacao,
        codigoDictCliente: key,
        valorOriginal: Money.reais(amount),
        indicadorAlteraValor: 'S',
        sistemaResponsavelCobranca: OWN_SYSTEM,
        idConciliacaoRecebedor: conciliation,
        aceitaVariosPagamentos: false,
        pjDevedor: false,
        cpfCnpjDevedor: responsible.numeroCpf,
        timestampExpiracao: DateUtil.format(DateUtil.addDays(today(), 1), DATES.TIMESTAMP),
      }),
    lookUp: () => findCreated(conciliation),
  });
  if (ending.kind !== 'done') return undefined;
  void chargesChanged();
  return {
    serviceResponse: ending.answer,
    textoSolicitacao,
    description,
    codigoClienteVinculoDevedor: responsible.codigoClienteVinculo,
    responsibleName: nameOf(responsible),
    amount,
  };
}

async function findCreated(conciliation: string): Promise<CreatedCharge | undefined> {
  const latest = await getTransactionsRequests({ quantidadeLancamento: 3 });
  const found = latest.find((charge) => charge.codigoIdentificadorSolicitacaoBancoCentralBrasil === conciliation);
  if (!found) return undefined;
  const idSolicitacao = found.codigoIdentificacaoSolicitacaoPagamento;
  const detail = await getTransactionRequestDetailsV3({ codigoIdentificadorSolicitacao: idSolicitacao, pj: false });
  const { qrcode, imagemQrcode } = detail.consultarSolicitacaoPixOutputV3 ?? {};
  return { idSolicitacao, qrcode, imagemQrcode };
}
