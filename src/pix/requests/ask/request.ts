import { DateUtil } from '@/core/date';
import { type Cents, capitalizeWithExceptions, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { order } from '@/journeys/order/order';
import { createdIn } from '../../charges/codeOfCharge';
import {
  type CreatedCharge,
  createPixDynamicRequest,
  getTransactionsRequests,
  OWN_SYSTEM,
  YOUTH_MARK,
} from '../../charges/operations';
import { DATES } from '../../shared/tables';
import type { Responsible } from '../operations';

/** The adult, and the key that will receive the money. */
export interface Parties {
  responsible: Responsible;
  key: string;
}

/** Parameters of the screen for a new request. */
export interface CreatedRequest {
  serviceResponse: CreatedCharge;
  textoSolicitacao: string;
  /** The reason for the request. */
  description?: string;
  codigoClienteVinculoDevedor: number;
  responsibleName: string;
  /** In cents. */
  amount: Cents;
}

export const nameOf = ({ nomeCliente }: Responsible) => capitalizeWithExceptions(nomeCliente);

/** A request is a charge for the adult's CPF that is valid for a day. The adult may pay a different amount. */
export async function requestMoney(
  { responsible, key }: Parties,
  amount: Cents,
  purpose: string,
  leave: () => void,
): Promise<CreatedRequest | undefined> {
  const description = purpose.trim() || undefined;
  const textoSolicitacao = description ?? 'Pedido de dinheiro';
  const conciliation = `${YOUTH_MARK}${Date.now()}`;
  // An order, because a request that is sent twice could be paid twice.
  const done = await order({
    title: { does: 'ask for', amount, payee: nameOf(responsible) },
    leave,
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
        timestampExpiracao: DateUtil.format(DateUtil.addDays(KovUser.serverNow(), 1), DATES.TIMESTAMP),
      }),
    lookUp: () => findCreated(conciliation),
  });
  if (!done) return undefined;
  return {
    serviceResponse: done.answer,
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
  return found && createdIn(found);
}
