/*
 * Makes the requests for buying and reapplying bonds, with the fixed fields filled in. openSale
 * has to come first for most of them: it finds the customer's tax number, gets a token for it, and
 * returns both as a Sale. The other functions take that Sale and wrap its token in the form their
 * operation expects. Only the external parameters do without one.
 */
import { fetchAnswer, lasting, optional } from '@/core/query';
import { KovUser } from '@/core/user';
import { getClientTaxNumber } from '../kit/operations';
import * as bank from './operations';
import type { ReapplicableTitle, SaleToken } from './records';

/** The customer, and the token needed for all requests of a sale. */
export interface Sale {
  cpf: string;
  saleToken: SaleToken;
}

/** Fails if the customer may not buy bonds. */
const findBuyer = lasting(async () => (await bank.dadosCliente()).numeroCpfCadastroNacPessoasJuridicasCliente);
/**
 * Tries the buyer first. If that gives nothing, as for customers who may not buy, the tax number
 * is requested with the user's own key instead.
 */
const findHolder = lasting(
  async () => (await optional(fetchAnswer(findBuyer))) ?? getClientTaxNumber({ key: KovUser.personMci }),
);

/** Whoever may not buy any more bonds still owns those they have, and can invest them again. */
export const loadHolder = () => fetchAnswer(findHolder);

/**
 * By default this fails for customers who may not buy, before a token is requested. Reapplying
 * passes loadHolder to avoid that. Each call requests a new token, so a flow should open one sale
 * and pass it on.
 */
export async function openSale(findCustomer = () => fetchAnswer(findBuyer)): Promise<Sale> {
  const cpf = await findCustomer();
  const { quantidadeToken, textoToken } = await bank.gerarBilhete({
    numeroTipoPessoa: 1,
    textoCpfCadastroNacPessoasJuridicas: cpf,
    codigoBalcaoVenda: 1,
    codigoCanalVendaBalcao: 1,
    codigoSecaoAtendimento: 'SESSAO',
  });
  // Keeps just the two token fields, because they are spread into the later requests and anything
  // else would be sent along.
  return { cpf, saleToken: { quantidadeToken, textoToken } };
}

// The field for the screen's name differs between operations.
const forPlans = ({ saleToken }: Sale) => ({ textoDadoCorretora: { ...saleToken, nomeIdentificadorTela: 'TELA' } });
/**
 * The name differs from the one in forPlans by a few letters only, nomeIdentificacaoTela against
 * nomeIdentificadorTela. Swapping the helpers sends a field that the operation doesn't expect.
 */
const forDocuments = ({ saleToken }: Sale) => ({ textoDadoCorretora: { ...saleToken, nomeIdentificacaoTela: 'TELA' } });
/**
 * Same field as for documents, but with MOBILE as the screen, which both reapplication requests
 * need.
 */
const forReapplying = ({ saleToken }: Sale) => ({ textoDadoCorretora: { ...saleToken, nomeIdentificacaoTela: 'MOBILE' } });

export const getListValueByDeadline = (sale: Sale) =>
  bank.listarPrazoValor({
    codigoParceiro: 1,
    codigoCanalVenda: 1,
    codigoPeriodicidade: 1,
    codigoRestricaoTipoPessoa: 1,
    ...forPlans(sale),
  });

/**
 * Both the term and the payment have to equal those of a plan, so they should come from
 * getListValueByDeadline, which lists the pairs on offer.
 */
export const getListPlans = (quantidadePrazoVigencia: number, valorParcela: number, sale: Sale) =>
  bank.listarPlanos({
    codigoIdentificacaoParceiro: 1,
    codigoPeriodicidadePagamento: 1,
    codigoCanalVenda: 1,
    quantidadePrazoVigencia,
    valorParcela,
    codigoTipoPessoa: 1,
    ...forPlans(sale),
  });

export const getSweepstakesList = (codigoItemComercializacao: number, sale: Sale) =>
  bank.consultarSorteioPlano({ codigoItemComercializacao, ...forPlans(sale) });

export const getProposalForm = (codigoIdentificacao: number, sale: Sale) =>
  bank.consultarFormulario({ codigoIdentificacao, codigoTipoContratacao: 1, ...forDocuments(sale) });

export const consultTermsAndConditions = (codigoPlano: number, sale: Sale) =>
  bank.consultarCondicoesGerais({ codigoPlano, ...forDocuments(sale) });

/**
 * An answer without a list becomes an empty one, so callers can go through it without a check.
 */
export const getExternalParameters = async (codigoTipoParametro: number) =>
  (await bank.listarParametrosExterno({ codigoTipoParametro, codigoItem: '', dataPesquisa: '' })).listaItem ?? [];
export const getListContactData = () => getExternalParameters(bank.PARAMETERS.CONTACTS);
export const getTokensPlanTag = () => getExternalParameters(bank.PARAMETERS.PLAN_TAGS);

/** Identifies the personal offer, both for loading it and for reporting that it was accepted. */
export const BOND_OFFER = { codigoCompanhiaParceiroDistribuidor: 1, codigoCompanhiaParceiroFornecedor: 1, codigoTipoOferta: 1 };

/**
 * The operation already yields the plain array here, although the sandbox answers with an object
 * around it. The fields get the names used by the screen.
 */
export async function getReapplicationList(sale: Sale): Promise<ReapplicableTitle[]> {
  const titles = await bank.listarTitulosReaplicacao({
    codigoIdentificacaoParceiro: 1,
    codigoTipoPessoa: 1,
    numeroCpfCadastroNacPessoasJuridicas: sale.cpf,
    ...forReapplying(sale),
  });
  return titles.map((title) => ({
    titleIdentificationCode: title.codigoIdentificacaoTitulo,
    capitalizationTitleBalance: title.valorSaldoTitulo,
  }));
}

/**
 * The number of titles is sent beside the list and has to match it, or the sandbox refuses the
 * order. Only codes are sent, not balances, so the amount moved is the one the server holds. The
 * password is an argument of its own and not part of the body.
 */
export const reapplicationContract = (titles: ReapplicableTitle[], sale: Sale, password: string) =>
  bank.efetivarReaplicacaoTitulos(
    {
      numeroTipoPessoaCliente: 1,
      codigoCliente: 1,
      numeroCadastroPessoaFisicaCadastroNacPessoasJuridicasCliente: sale.cpf,
      codigoTipoAtendimento: 1,
      codigoTipoSolicitacao: 68,
      indicadorTituloReaplicacao: 'S',
      quantidadeTituloReaplicacao: titles.length,
      listaTituloReaplicacao: titles.map(({ titleIdentificationCode }) => ({
        codigoIdentificacaoTitulo: titleIdentificationCode,
      })),
      ...forReapplying(sale),
    },
    password,
  );
