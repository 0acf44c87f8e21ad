/*
 * Plays the bank's part for advisory contracts in the sandbox: listing them, giving details and
 * balances, creating one and investing in it. The contracts are kept per customer, but the money
 * isn't stored in them: it is the sum of the customer's investments whose purpose names the
 * contract. Creating a goal takes its amounts from an earlier simulation, so that must exist
 * first, and investing needs the code that the creation returned. Amounts are cents inside and
 * become reais in the answers.
 */
import { shift } from '@/core/date/shift';
import { ANY, answer, type Bank, type Customer, type Investment, reais, refuse, refuseForGood, takeUp, wireDay } from '@/sandbox';
import { applyAll, purchasesOf } from '../../order/sandbox';
import { RiskLevelLabels } from '../../shared/products';
import { findSimulation } from '../sandbox';
import {
  type Contract,
  type ContractKey,
  consultContractAsync,
  createGoalDraxel,
  createInvestmentDraxel,
  getDetailContract,
  type LinkedAsset,
  listarSaldosContratoAssessoriaInvestimento,
  listClientGoals,
  STILL_OPEN,
} from './operations';

interface Advisory {
  code: number;
  name: string;
  objective: number;
  /** In cents. */
  target: number;
  /**
   * In cents too: 50_000 is sent as 500 reais.
   */
  monthly: number;
  until: Date;
  /**
   * Missing while the contract is open. This decides both the closing date in the list and whether
   * findContract refuses.
   */
  closed?: Date;
}

const FIRST_CODE = 81_001;

/** Marina has one closed goal, and another one without money. */
function samples(now: Date): Advisory[] {
  const [until, closed] = [shift(now, 24, 'M'), shift(now, -3, 'M')];
  return [
    { code: FIRST_CODE, name: 'Trocar de carro', objective: 5, target: 4_000_000, monthly: 0, until, closed },
    { code: FIRST_CODE + 1, name: 'Minha reserva', objective: 1, target: 3_000_000, monthly: 50_000, until },
  ];
}

/**
 * Reading and creating both go through this list: a new goal is pushed onto the array returned
 * here.
 */
export const contractsOf = (customer: Customer, bank: Bank) =>
  customer.records('advisory contracts', () => (customer === bank.customers.marina ? samples(bank.startedOn) : []));

/**
 * Gives the contract with its investments, or throws if the customer has no such contract or it is
 * closed. The answers for details, balances, total and investing all rely on it, so they refuse in
 * the same way.
 */
export function findContract({ body, customer, bank }: { body: ContractKey; customer: Customer; bank: Bank }) {
  const contract = contractsOf(customer, bank).find(({ code }) => code === body.codigoContratoAssessoriaInvestimento);
  if (!contract) throw refuse(404, 'Objetivo não encontrado');
  if (contract.closed) throw refuseForGood('Este objetivo já foi encerrado');
  // This text is the only link between a contract and its money. Investing passes the same text
  // on, so a change of its form must reach both; contract 81002 gives 'goal 81002'.
  const purpose = `goal ${contract.code}`;
  // Investments without a balance are left out. With none left, the total is 0, which is how
  // findEmpty recognizes a contract that can be used again.
  const holdings = customer.investments.filter((each) => each.purpose === purpose && each.balance > 0);
  return { contract, purpose, holdings, total: holdings.reduce((sum, { balance }) => sum + balance, 0) };
}

/**
 * The total can't be zero in the division: findContract passes only positive balances, and an
 * empty list never gets there. Balances of 30,000 and 10,000 cents give 75 and 25 per cent.
 */
function assetsOf(holdings: Investment[]): LinkedAsset[] {
  const total = holdings.reduce((sum, { balance }) => sum + balance, 0);
  return holdings.map(({ code, name, balance, assetClass, risk }) => ({
    codigoAtivoFinanceiro: Number(code),
    nomeAtivoFinanceiro: name,
    codigoClasseAtivoFinanceiro: assetClass.code,
    textoClasseAtivoFinanceiro: assetClass.name,
    percentualAlocacaoAtivoContrato: (100 * balance) / total,
    codigoRisco: risk,
    nomeRisco: RiskLevelLabels[risk] ?? '',
  }));
}

const listed = ({ code, name, objective, closed }: Advisory): Contract => ({
  codigoContratoAssessoriaInvestimento: code,
  nomePersonalizadoContrato: name,
  codigoObjetivoPlanoInvestimento: objective,
  dataEncerramentoContrato: closed ? wireDay(closed) : STILL_OPEN,
});

/**
 * Both requests that create something carry these plan numbers, and the answers below don't use
 * their values.
 */
const ofPlan = { numeroSequencialPlanoInvestimento: ANY, numeroSugestaoAlocacaoPlano: ANY, numeroVersaoAlocacaoPlano: ANY };

export const answers = [
  answer(listClientGoals, ({ customer, bank }) => ({ listaContrato: contractsOf(customer, bank).map(listed) })),
  answer(getDetailContract, (visit) => {
    const { contract } = findContract(visit);
    return {
      nomePersonalizadoContrato: contract.name,
      valorObjetivoRentabilidadeContrato: reais(contract.target),
      valorAdicionalAplicacao: reais(contract.monthly),
    };
  }),
  answer(
    listarSaldosContratoAssessoriaInvestimento,
    (visit) => {
      const { contract, holdings, total } = findContract(visit);
      return {
        valorObjetivoContrato: reais(contract.target),
        valorTotalVinculadoContrato: reais(total),
        listaOcorrenciaTabela: assetsOf(holdings),
      };
    },
    { fields: { numeroPropostaPrevidencia: 0, numeroUltimoSequencialAtivoFinanceiro: 0 } },
  ),
  answer(consultContractAsync, (visit) => ({
    DadosRespostaListarSaldosContratoAssessoriaEmInvestimentos: { valorTotalVinculadoContrato: reais(findContract(visit).total) },
  })),
  answer(
    createGoalDraxel,
    ({ body, customer, bank }) => {
      const simulation = findSimulation(customer, body.numeroSimulacaoPlanoInvestimento);
      const { target, monthly } = simulation;
      const contracts = contractsOf(customer, bank);
      // Numbers run on from the customer's own list, including closed contracts, so it has to be
      // read before the push. Two contracts give 81003, and a customer without any gets 81001.
      const code = FIRST_CODE + contracts.length;
      const until = shift(bank.clock.now(), body.quantidadeMesObjetivoContrato, 'M');
      // Target and monthly amount come from the simulation, since the request has zeros in their
      // place.
      const goal = { code, name: body.nomePersonalizadoContrato, objective: body.codigoObjetivoContrato, target, monthly, until };
      // The goal is added inside the callback, so if takeUp throws before calling it, the list
      // stays unchanged.
      takeUp(customer, 'simulação', simulation, () => contracts.push(goal));
      return { codigoContratoAssessoriaInvestimento: code };
    },
    {
      fields: {
        ...ofPlan,
        codigoPerfilRiscoContrato: ANY,
        codigoTipoPerfilCliente: ANY,
        diaSelecionadoAplicacao: ANY,
        valorAplicacaoInicioContrato: ANY,
        valorAdicionalAplicacao: 0,
        valorObjetivoRentabilidadeContrato: 0,
      },
    },
  ),
  answer(
    createInvestmentDraxel,
    ({ body, customer, account, bank }) => {
      findSimulation(customer, body.numeroSimulacaoPlano);
      const purchases = purchasesOf(body);
      // Must come before applyAll, so that an unknown or closed contract is refused before
      // anything is invested.
      const { contract, purpose } = findContract({ body, customer, bank });
      applyAll(bank, account, purchases, purpose, [`Objetivo: ${contract.name}`]);
      // The day is taken from the request by position, so purchases must have the same order and
      // length as listaAtivo.
      const listaAtivoAplicacao = purchases.map(({ product, amount }, place) => ({
        nomeAtivoFinanceiroReduzidoAplicacao: product.name,
        dataInicioOperacaoAplicacao: body.listaAtivo[place].dataInicioOperacao,
        valorAplicacaoAtivoAplicacao: reais(amount),
      }));
      return { listaAtivoAplicacao };
    },
    { fields: { ...ofPlan, numeroQuantidadeAtivo: ANY, codigoAcionamento: 2 } },
  ),
];
