/*
 * Defines the records and requests of the SMS plan service. The signed requests are called with
 * the customer's password as a second argument, which sign supplies to its send function. Pages
 * use the types as route parameters too, so a changed field also affects navigation.
 */
import { gateway } from '@/core/request';

/** A phone that receives the bank's paid messages. */
export interface Phone {
  DDD: string;
  number: string;
  /** "(61)99999-0000" */
  numberWithMask?: string;
  codigoOperadorTelefonia?: number;
  codigoTipoPessoa?: string;
}
/**
 * The two fields that tell one phone from another; events and comparisons use just these.
 */
export type PhoneNumber = Pick<Phone, 'DDD' | 'number'>;

export interface Plan {
  id: string;
  title: string;
  description: string;
  /** "R$ 5,90" */
  value: string;
  /** "Hoje" */
  firstPayment: string;
  /** "Todo mês" */
  paymentPeriodicity: string;
}

/** A type of message. */
export interface Service {
  codigoServico: number;
  nomeServico: string;
  /** "S" if the phone receives it. */
  indicadorServicoSelecionado: string;
}

export interface PhonePlan {
  idPlano: string;
  nomePlano: string;
  listaServico?: Service[];
}

/**
 * The plan's id travels as idPlano, and the masked number is left out.
 */
export type PlanOrder = Omit<Phone, 'numberWithMask'> & { idPlano: string };

/**
 * The literal types allow a single value for the fixed fields, so cancellationOf can't fill in
 * another by mistake.
 */
export interface Cancellation {
  nomePrograma: 'TRIBUTO1';
  codigoDiscagemDiretaDistanciaTelefone: string;
  numeroLinhaTelefone: string;
  codigoServico: 1;
  codigoIdentificacaoCanalAtendimento: '20';
  numeroTitular?: number;
  codigoTipoPessoa: 'F' | 'J';
  codigoEstadoContrato: 106;
}

const messages = gateway('rme');
/**
 * Because these answers may be empty, PlanConfirmation puts an empty object in place of a missing
 * one, so that success still gives a result.
 */
const signed = { signed: true, mayBeEmpty: true };

/**
 * A missing list becomes an empty one, for which PlanChoice has its own message.
 */
export const listPlans = messages.get<void, Plan[], { listaPlano?: Plan[] }>('v1/avisos/planos', {
  read: ({ listaPlano = [] }) => listaPlano,
});
export const findPhonePlan = messages.post<PhoneNumber, PhonePlan>('v1/avisos/telefone');
export const joinPlan = messages.post<PlanOrder>('v1/avisos/adesao', signed);
export const changePlan = messages.post<PlanOrder>('v1/avisos/alteracao', signed);
export const saveServices = messages.post<PhoneNumber & { codigosServico: number[] }>('v1/avisos/servicos', {
  mayBeEmpty: true,
});
export const executeCancelPlan = messages.post<Cancellation>('v1/avisos/cancelamento', signed);
