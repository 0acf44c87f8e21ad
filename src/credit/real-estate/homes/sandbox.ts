/*
 * Answers the calls about a customer's homes from sandbox data: the list, the building progress, a
 * simulated instalment, and two smaller requests. A home counts as unfinanced while its
 * `financing` is not set, and then it is looked up in the customer's homes. Once it has a loan, it
 * is found through the loans instead, so the list and the progress answer work with both sources.
 * Simulating an instalment is possible only for an unfinanced home, and it keeps a simulation in
 * the register when no matching one exists.
 */
import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { flag, inReais } from '@/core/text';
import {
  ANY,
  answer,
  type Customer,
  debtOf,
  openInstalments,
  owedToBuilder,
  paidToBuilder,
  partOf,
  refuse,
  type UnfinishedHome,
  writeMoney,
} from '@/sandbox';
import { figuresOf } from '../../contracts/sandbox';
import { yearly } from '../../shared/figures';
import { financingsOf } from '../financings/sandbox';
import { keepSimulation, simulationsOf, termsFor, termsOf } from '../register/sandbox';
import {
  consultIfCanhandle,
  getBuildProgress,
  getSimulateParcel,
  type HomeKey,
  includeContactData,
  listHomes,
} from './operations';

const BUILDING_MONTHS = 36;

const unfinancedOf = ({ homes }: Customer) => homes.filter(({ financing }) => !financing);

/**
 * Throws a 404 both for an unknown contract and for a home that already has a loan, so callers can
 * use the result without checking it.
 */
function findBuilding(customer: Customer, { numeroContrato }: HomeKey): UnfinishedHome {
  const found = unfinancedOf(customer).find(({ contract }) => contract === numeroContrato);
  if (!found) throw refuse(404, 'Imóvel não encontrado');
  return found;
}

/**
 * Counts whole months: the last one is taken off until its day of the month is reached. From 15
 * January to 14 March of the same year gives 2 - 1 = 1, and on 15 March it gives 2.
 */
const monthsSince = (day: Date, today: Date) =>
  12 * (today.getFullYear() - day.getFullYear()) + today.getMonth() - day.getMonth() - (today.getDate() < day.getDate() ? 1 : 0);

/**
 * Capped at the building time, so a home begun 40 months ago counts as 36 and is not more than
 * complete.
 */
const monthsBuilt = (begun: Date, today: Date) => Math.min(monthsSince(begun, today), BUILDING_MONTHS);

function progressOf({ begun }: Pick<UnfinishedHome, 'begun'>, today: Date) {
  const done = partOf(100, monthsBuilt(begun, today), BUILDING_MONTHS);
  return {
    percentualConcluido: done,
    percentualNaoConcluido: 100 - done,
    dataPrevisaoEntrega: DateUtil.format(shift(begun, BUILDING_MONTHS, 'M')),
  };
}

export const answers = [
  answer(listHomes, ({ customer }) => {
    const built = unfinancedOf(customer).map(({ contract, name, unit }) => ({
      numeroContrato: contract,
      nomeEmpreendimento: name,
      textoUnidade: unit,
      indicadorFinanciamento: 'N',
    }));
    // These come from the loans, while `built` leaves out homes with a loan, so a financed home
    // doesn't appear in both parts.
    const financed = financingsOf(customer).map(({ contract, purchase }) => ({
      numeroContrato: contract,
      nomeEmpreendimento: purchase?.name ?? 'Imóvel financiado',
      indicadorFinanciamento: 'S',
    }));
    return { listaImoveis: [...built, ...financed] };
  }),
  answer(getBuildProgress, ({ bank, customer, body }) => {
    const today = bank.clock.now();
    // The loans are searched first, because `findBuilding` would refuse a home that has one.
    const loan = financingsOf(customer).find(({ contract }) => contract === body.numeroContrato);
    if (loan) {
      // The sum starts with what was prepaid, and instalments without a payment add 0.
      const paid = loan.instalments.reduce((sum, instalment) => sum + (instalment.paid ?? 0), loan.prepaid ?? 0);
      const debt = debtOf(loan, today);
      // Matched by identity with the loan object. A loan that belongs to none of the customer's
      // homes is reported as 100% built.
      const building = customer.homes.find(({ financing }) => financing === loan);
      return {
        ...(building ? progressOf(building, today) : { percentualConcluido: 100 }),
        dataReferencia: DateUtil.format(today),
        valorParcelaAtual: writeMoney((openInstalments(loan)[0] ?? loan.instalments.at(-1)).amount),
        textoTaxaCorrecao: yearly(figuresOf(loan, loan.signedOn).percentualJuroAnual),
        contrato: {
          valorContrato: writeMoney(loan.purchase?.value ?? loan.amount),
          valorTotalPago: writeMoney(paid),
          valorSaldoPagar: writeMoney(debt),
        },
      };
    }
    const home = findBuilding(customer, body);
    return {
      ...progressOf(home, today),
      dataReferencia: DateUtil.format(today),
      valorParcelaAtual: writeMoney(home.payments.list[1].amount),
      textoTaxaCorrecao: 'INCC',
      contrato: {
        valorContrato: writeMoney(home.value),
        textoUnidade: home.unit,
        textoBloco: home.block,
        valorTotalPago: writeMoney(paidToBuilder(home)),
        valorSaldoPagar: writeMoney(owedToBuilder(home)),
      },
    };
  }),
  answer(consultIfCanhandle, ({ customer, body }) => ({
    indicadorPodeSimular: flag(unfinancedOf(customer).some(({ contract }) => contract === body.numeroContrato)),
  })),
  answer(getSimulateParcel, ({ bank, asker, customer, body }) => {
    const home = findBuilding(customer, body);
    const { name, unit, block, value } = home;
    // The entrance is a fifth of the value, or what the builder has already received if that is
    // more. If the fifth is 60,000 and 75,000 has been paid, the entrance is 75,000 and the rest
    // is financed.
    const entrance = Math.max(partOf(value, 20, 100), paidToBuilder(home));
    const terms = termsFor(value - entrance, 360, '1');
    // Asking again with the same home and amount reuses the simulation's number. A further payment
    // that raises the entrance changes the amount, so a new simulation is kept then.
    const known = simulationsOf(customer).find((each) => each.home === name && each.terms.amount === terms.amount);
    const { number } = known ?? keepSimulation(bank, customer, { terms, propertyValue: value, propertyType: '1', home: name });
    const figures = figuresOf(termsOf(terms, bank.clock.now()), bank.clock.now());
    return {
      numeroSimulacao: number,
      numeroCpf: asker.document,
      textoUnidade: `${unit} - ${block}`,
      valorImovel: writeMoney(value),
      valorEntrada: writeMoney(entrance),
      textoProduto: 'Aquisição de imóvel na planta',
      valorFinanciamento: writeMoney(terms.amount),
      prazo: terms.count,
      taxaJuros: yearly(figures.percentualJuroAnual),
      custoEfetivoTotal: yearly(figures.percentualCustoEfetivoTotalAnual),
      sistemaAmortizacao: 'Price',
      valorPrimeiraParcela: inReais(figures.valorParcela),
      custoEfetivoSeguroHabitacional: '0,35% a.a.',
    };
  }),
  answer(
    includeContactData,
    ({ customer, body }) =>
      void Object.assign(
        customer.records('home loan to bring', () => ({})),
        body,
      ),
    { fields: { nomeContato: ANY, numeroTelefone: ANY, textoEmail: ANY, nomeBancoOrigem: ANY } },
  ),
];
