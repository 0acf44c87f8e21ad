import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { ANY, answer, type Bank, type Customer, debtOf, partOf, refuse, writeReais } from '@/sandbox';
import { figuresOf } from '../../contracts/sandbox';
import { yearly } from '../../shared/figures';
import { flag, formatNumberToCurrency, SHOWN_DAY } from '../../shared/format';
import { financingsOf } from '../financings/sandbox';
import { keepSimulation, simulationsOf, termsFor } from '../register/sandbox';
import {
  consultIfCanhandle,
  getBuildProgress,
  getSimulateParcel,
  type Home,
  type HomeKey,
  includeContactData,
  listHomes,
} from './operations';

const BUILDING_MONTHS = 36;
/** The builder receives a tenth at once, and this amount each month until the home is finished. */
const MONTHLY = 390_000;

interface Building {
  home: Home & { textoUnidade: string };
  block: string;
  begun: Date;
  value: number;
}

/** Marina is buying a flat. */
const buildingsOf = (bank: Bank, customer: Customer) =>
  customer.records('homes in construction', (): Building[] => {
    if (customer !== bank.customers.marina) return [];
    const building = {
      home: {
        numeroContrato: `4${customer.mci}`,
        nomeEmpreendimento: 'Residencial Ipê Branco',
        textoUnidade: 'Apartamento 804',
        indicadorFinanciamento: 'N',
      },
      block: 'Torre B',
      begun: shift(bank.clock.now(), -20, 'M'),
      value: 42_000_000,
    };
    return [building];
  });

/** The builder has been paid for flats that the bank finances. */
const unfinancedOf = (bank: Bank, customer: Customer) =>
  buildingsOf(bank, customer).filter(
    ({ home }) => !financingsOf(customer).some(({ purchase }) => purchase?.name === home.nomeEmpreendimento),
  );

function findBuilding(bank: Bank, customer: Customer, { numeroContrato }: HomeKey): Building {
  const found = unfinancedOf(bank, customer).find(({ home }) => home.numeroContrato === numeroContrato);
  if (!found) throw refuse(404, 'Imóvel não encontrado');
  return found;
}

const monthsSince = (day: Date, today: Date) =>
  12 * (today.getFullYear() - day.getFullYear()) + today.getMonth() - day.getMonth() - (today.getDate() < day.getDate() ? 1 : 0);

const monthsBuilt = (begun: Date, today: Date) => Math.min(monthsSince(begun, today), BUILDING_MONTHS);

const day = (date: Date) => DateUtil.format(date, SHOWN_DAY);

function progressOf({ begun }: Pick<Building, 'begun'>, today: Date) {
  const done = partOf(100, monthsBuilt(begun, today), BUILDING_MONTHS);
  return {
    percentualConcluido: done,
    percentualNaoConcluido: 100 - done,
    dataPrevisaoEntrega: day(shift(begun, BUILDING_MONTHS, 'M')),
  };
}

export const answers = [
  answer(listHomes, ({ bank, customer }) => {
    const built = unfinancedOf(bank, customer).map(({ home }) => home);
    const financed = financingsOf(customer).map(({ contract, purchase }) => ({
      numeroContrato: contract,
      nomeEmpreendimento: purchase?.name ?? 'Imóvel financiado',
      indicadorFinanciamento: 'S',
    }));
    return { listaImoveis: [...built, ...financed] };
  }),
  answer(getBuildProgress, ({ bank, customer, body }) => {
    const today = bank.clock.now();
    const loan = financingsOf(customer).find(({ contract }) => contract === body.numeroContrato);
    if (loan) {
      const paid = loan.instalments.reduce((sum, instalment) => sum + (instalment.paid ?? 0), 0);
      const debt = debtOf(loan, today);
      const building = buildingsOf(bank, customer).find(({ home }) => home.nomeEmpreendimento === loan.purchase?.name);
      return {
        ...(building ? progressOf(building, today) : { percentualConcluido: 100 }),
        dataReferencia: day(today),
        valorParcelaAtual: writeReais(loan.instalment),
        textoTaxaCorrecao: yearly(figuresOf(loan, loan.date).percentualJuroAnual),
        contrato: {
          valorContrato: writeReais(loan.purchase?.value ?? loan.amount),
          valorTotalPago: writeReais(paid),
          valorSaldoPagar: writeReais(debt),
        },
      };
    }
    const { home, block, begun, value } = findBuilding(bank, customer, body);
    const months = monthsBuilt(begun, today);
    const paid = value / 10 + months * MONTHLY;
    return {
      ...progressOf({ begun }, today),
      dataReferencia: day(today),
      valorParcelaAtual: writeReais(MONTHLY),
      textoTaxaCorrecao: 'INCC',
      contrato: {
        valorContrato: writeReais(value),
        textoUnidade: home.textoUnidade,
        textoBloco: block,
        valorTotalPago: writeReais(paid),
        valorSaldoPagar: writeReais(value - paid),
      },
    };
  }),
  answer(consultIfCanhandle, ({ bank, customer, body }) => ({
    indicadorPodeSimular: flag(unfinancedOf(bank, customer).some(({ home }) => home.numeroContrato === body.numeroContrato)),
  })),
  answer(getSimulateParcel, ({ bank, customer, body }) => {
    const { home, block, value } = findBuilding(bank, customer, body);
    const entrance = partOf(value, 20, 100);
    const terms = termsFor(value - entrance, 360, '1');
    const known = simulationsOf(customer).find((each) => each.propertyValue === value && each.terms.count === terms.count);
    const { number } =
      known ?? keepSimulation(bank, customer, { terms, propertyValue: value, propertyType: '1', home: home.nomeEmpreendimento });
    const figures = figuresOf(terms, bank.clock.now());
    return {
      numeroSimulacao: number,
      numeroCpf: customer.document,
      textoUnidade: `${home.textoUnidade} - ${block}`,
      valorImovel: writeReais(value),
      valorEntrada: writeReais(entrance),
      textoProduto: 'Aquisição de imóvel na planta',
      valorFinanciamento: writeReais(terms.amount),
      prazo: terms.count,
      taxaJuros: yearly(figures.percentualJuroAnual),
      custoEfetivoTotal: yearly(figures.percentualCustoEfetivoTotalAnual),
      sistemaAmortizacao: 'Price',
      valorPrimeiraParcela: formatNumberToCurrency(figures.valorParcela),
      custoEfetivoSeguroHabitacional: '0,35% a.a.',
    };
  }),
  answer(
    includeContactData,
    ({ customer, body }) => void customer.records('home loans to bring', (): (typeof body)[] => []).push(body),
    { fields: { nomeContato: ANY, numeroTelefone: ANY, textoEmail: ANY, nomeBancoOrigem: ANY } },
  ),
];
