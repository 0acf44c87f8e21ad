/*
 * Defines the requests to the insurer for personal items insurance, each a typed function made by
 * one shared post. The type parameters give the body, the result and, where there is a third, the
 * raw answer that read turns into that result. The four requests that change contacts share
 * options that look for errors inside the answer. Hiring is the only signed request.
 */
import { KovError } from '@/core/errors';
import { having } from '@/core/request';
import { insurer } from '../kit/systems';
import type {
  AssistancePlan,
  ContractDetail,
  Cover,
  ItemsCard,
  ItemsContract,
  ItemsEmail,
  ItemsOrder,
  ItemsPhone,
  Occurrences,
  ProductKey,
  SOLD_HERE,
} from './records';

const { post } = insurer('als-escudix');

/**
 * For requests that need the sales constants besides the product key. Taking the type from the
 * constant keeps the two in step, and the type import adds nothing at run time.
 */
type Sold = ProductKey & typeof SOLD_HERE;

export const consultarPremio = post<{ dataReferenciaCalculo: string }, { valorParcelaMensal: number; listaCobertura: Cover[] }>(
  'v1/consultar-premio-seguro/consultar',
);
/**
 * The plans lie two levels deep, in dadoRp.mtPlnAst. If either level is missing the result is an
 * empty list, so callers can map it without a check.
 */
export const planoAssistencia = post<
  ProductKey & { dataPesquisa: string },
  AssistancePlan[],
  { dadoRp?: { mtPlnAst?: AssistancePlan[] } }
>('v1/listar-plano-assistencia/listar', { read: ({ dadoRp }) => dadoRp?.mtPlnAst ?? [] });
/** The services included in each plan. */
export const consultarCodigosAssistencia = post<
  { listaPlano: AssistancePlan['mtCdPlnAst'][] },
  { listaAssistencia?: { codigoPlano: AssistancePlan['mtCdPlnAst']; textoAssistencia: string }[] }
>('v1/listar-codigo-assistencia/listar');
/**
 * The help code is one built in plan.ts, such as 'BLC012' for the cover with code '12'.
 */
export const listarTextoAjuda = post<Sold & { codigoIdentificadorAjuda: string }, { textoAjuda: string }>(
  'v1/listar-texto-ajuda/listar',
);

export const listFormCreditPayment = post<
  ProductKey & { codigoCliente: string; codigoCanalVenda: number; dataSolicitacao: string },
  { quantidadeCartao: number; listaCartao?: ItemsCard[] }
>('v1/listar-cartao-contratacao-seguro/listar');

/**
 * The list may be missing from the answer, so callers give it a default and look at the count as
 * well.
 */
export const telefoneCliente = post<
  { numeroDiscagemDiretaDistanciaContinuidade: number; numeroTelefoneContinuidade: number },
  { quantidadeRegistroLista: number; listaTelefone?: ItemsPhone[] }
>('v1/listar-telefone-cliente/listar');
export const emailCliente = post<
  { codigoCpfOperador: number; codigoContexto: number; codigoOrigem: number; timestampAtualizacaoConsultar: string },
  { quantidadeRegistro: number; listaEmail?: ItemsEmail[] }
>('v1/listar-email-cliente/listar');

/** The insurer reports errors inside successful answers. */
function check({ listaOcorrencia = [], quantidadeRegistroOcorrencia = listaOcorrencia.length }: Occurrences) {
  // Without a count, the length of the list is used: one reported occurrence gives 1 and throws.
  // If both are missing the count is 0 and the answer passes.
  if (quantidadeRegistroOcorrencia === 0) return;
  // Only the first message is shown. A count above 0 with an empty list falls back to the general
  // text.
  throw new KovError(listaOcorrencia[0]?.textoMensagemOcorrencia ?? 'Não foi possível salvar o contato.', { nothingDone: true });
}
/**
 * With this check a refusal rejects the promise, so the code in contacts.ts stops before it
 * returns a contact that was not saved.
 */
const change = { changes: true, check };

export const cadastrarEmailCliente = post<{
  codigoCpfOperador: number;
  codigoDependenciaOperador: number;
  codigoOrigemCadastramento: number;
  quantidadeRegistroEmail: number;
  quantidadeRegistroPermissao: number;
  codigoSequencial: number;
  indicadorEmailPreferencial: string;
  textoEmail: string;
  codigoPermissao: number;
  indicadorPermissaoAtiva: string;
}>('v1/cadastrar-email-cliente/cadastrar', change);
export const alterarEmailCliente = post<{ textoEmail: string; textoEmailAnterior: string }>(
  'v1/alterar-email-cliente/alterar',
  change,
);
export const cadastrarTelefoneCliente = post<ItemsPhone>('v1/cadastrar-telefone-cliente/cadastrar', change);
export const alterarTelefoneCliente = post<ItemsPhone & { telefoneAnterior: ItemsPhone }>(
  'v1/alterar-telefone-cliente/alterar',
  change,
);

/**
 * As a signed request it is called with the customer's password as second argument, after the
 * order.
 */
export const hirePersonalItems = post<ItemsOrder, { numeroContrato: number }>('v1/incluir-contrato-seguro/incluir', {
  signed: true,
  ...having('numeroContrato'),
});

export const listContracts = post<ProductKey & { codigoCliente: string }, ItemsContract[], { listaContrato?: ItemsContract[] }>(
  'v1/listar-contrato-seguro/listar',
  {
    // A customer without contracts may get no list at all; reading that as empty lets loadContract
    // search it and report that the insurance was not found.
    read: ({ listaContrato = [] }) => listaContrato,
  },
);
/**
 * The version and the person code come from a contract in the list, so listContracts has to be
 * asked first.
 */
export const consultarDetalhamento = post<
  ProductKey & { numeroContratacaoSeguro: number; numeroVersaoEndosso: number; codigoPessoaContrato: string },
  ContractDetail
>('v1/detalhar-contrato-seguro/consultar');
