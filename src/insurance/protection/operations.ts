/*
 * Declares the requests of the protection sale as typed operations, each bound to a path. Most go
 * to the insurer's service named here, while the property lists come from homeSystem. The sale
 * calls these operations as functions, and the sandbox registers its answers against the same
 * objects, so both sides share one set of types.
 */
import { parseContacts } from '../channels/channels';
import { homeSystem, insurer } from '../kit/systems';
import type { WireAccount } from '../quote/payment/payment';
import type { Template } from '../quote/served/template';
import type { PlanKey, ProtectionOrder, WirePlan, WirePropertyLists, WireQuestionRules } from './records';

const { get, post } = insurer('als-kov-protecao');

/**
 * documentCodesOf picks from these by kind of plan, and the sandbox keys its documents by them.
 */
export const HELP_TEXT_CODES = {
  FAMILY_SERVICE_MANUAL: 'UFF00001',
  DRIVER_SERVICE_MANUAL: 'UFM00001',
  FAMILY_TERMS: 'UFF00002',
  DRIVER_TERMS: 'UFM00002',
};

export const listProtectionPlans = get<void, { listaPlano?: WirePlan[] }>('v1/listar-plano/listar');
/** A rule finds its question and the possible answers by their numbers. */
export const listQuestionRules = post<PlanKey, WireQuestionRules>('v1/listar-regra-questao/listar');
export const listPropertyOptions = homeSystem.get<void, WirePropertyLists>('v1/listar-dados-imovel/listar');

/**
 * An entry holds a single code, in spite of the field's name.
 */
interface PaymentForm {
  listaCodigoFormaPagamento: number;
}

/**
 * Unwraps the list, so callers get an array even when the field is absent.
 */
export const getPaymentOptionsList = post<PlanKey, PaymentForm[], { listaFormaPagamento?: PaymentForm[] }>(
  'v1/listar-forma-pagamento/listar',
  { read: ({ listaFormaPagamento = [] }) => listaFormaPagamento },
);
export const getCreditCardsList = get<void, { listaCartao?: { numeroPlastico: string }[] }>('v1/listar-cartao/listar');
export const getDebitAccountsList = get<void, { listaConta?: WireAccount[] }>('v1/listar-conta/listar');

/** The text is a PDF in Base64, or its address. */
export const getHelpText = post<{ codigoIdentificadorAjuda: string }, { textoAjuda: string }>('v1/listar-texto-ajuda/listar', {
  empty: 'Não foi possível carregar o Manual de Assistências.',
});
/**
 * Callers get the content itself, which the hired screen hands straight to showDocument.
 */
export const getPdfProposalService = post<{ numeroProposta: number }, string, { conteudo: string }>(
  'v1/formulario-proposta-protecao/gerar',
  { empty: 'Não foi possível carregar o pdf da proposta.', read: ({ conteudo }) => conteudo },
);
export const getContactsList = get<void, Template, { textoModelo?: string }>('v1/lista-contato/listar', {
  read: (answer) => parseContacts(answer, 'Erro ao buscar informações de contatos.'),
});

/**
 * The number is optional in the answer, and the hired screen leaves out its proposal line without
 * it.
 */
export const includeInsuranceContract = post<ProtectionOrder, { numeroProposta?: number }>('v1/incluir-contrato-seguro/incluir', {
  signed: true,
  mayBeEmpty: true,
});
