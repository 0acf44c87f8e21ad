/*
 * Plays the bank's side of the company registration. Revenue has no record of its own: it is
 * derived from the monthly income in the customer's personal data, so both change together. The
 * tax regime is kept in a separate record, which updates modify in place. The menu entry offers
 * the registration to companies.
 */
import { ANY, answer, type Customer, type MenuEntry, refuse } from '@/sandbox';
import { changeOwnData, ownData } from '../personal-data/sandbox';
import { getArticleList, getIncome, getPartnersList, getTaxationRegimeList, updateIncome } from './operations';

/**
 * The order matters: a regime's code is its place plus one, so "Simples Nacional" is 1, which the
 * check in updateIncome relies on.
 */
const REGIMES = ['Simples Nacional', 'Lucro presumido', 'Lucro real'];
const SIMPLES_MOST = 4_800_000;

/**
 * Starts with regime 1 until an update changes it.
 */
const taxationOf = ({ records }: Customer) => records('taxation', () => ({ codigoRegimeTributacao: 1 }));

/**
 * A newcomer has just the articles of association, while others also have a power of attorney due
 * for renewal. The first user is listed with level 1, the rest with level 3.
 */
export const answers = [
  answer(getIncome, ({ customer }) => ({
    valorFaturamento: Math.round(1200 * ownData(customer).valorRendaMensal) / 100,
    ...taxationOf(customer),
  })),
  answer(
    updateIncome,
    ({ body: { valorFaturamento, codigoRegimeTributacao }, customer }) => {
      // Checked before anything is written, so a refusal leaves the old data as it was. Exactly
      // 4,800,000 is still accepted.
      if (codigoRegimeTributacao === 1 && valorFaturamento > SIMPLES_MOST) {
        throw refuse(422, 'Faturamento acima do limite do Simples Nacional', { providencia: 'Confira o valor e o regime.' });
      }
      // getIncome multiplies by 12 again and rounds to cents. A revenue of 1,000,000 is stored as
      // 83,333.33… and read back as 1,000,000, since the rounding absorbs the endless fraction.
      changeOwnData(customer, { valorRendaMensal: valorFaturamento / 12 });
      return Object.assign(taxationOf(customer), { codigoRegimeTributacao });
    },
    { fields: { valorFaturamento: ANY, codigoRegimeTributacao: ANY } },
  ),
  answer(getTaxationRegimeList, () => ({
    listaRegimeTributacao: REGIMES.map((textoRegimeTributacao, place) => ({
      codigoRegimeTributacao: place + 1,
      textoRegimeTributacao,
    })),
  })),
  answer(getArticleList, ({ customer }) => ({
    listaDocumentosPoder: [
      { nomeDocumento: 'Contrato social', indicadorRenovacao: 'N' },
      ...(customer.isNewcomer ? [] : [{ nomeDocumento: 'Procuração', dataValidade: '30.06.2024', indicadorRenovacao: 'S' }]),
    ],
  })),
  answer(getPartnersList, ({ customer }) => ({
    listaSocios: customer.users.map(({ name, cpf }, place) => ({
      nomeCliente: name.toUpperCase(),
      numeroCpfCnpj: cpf,
      codigoNivelParticipacao: place === 0 ? 1 : 3,
    })),
  })),
];

export const menu: MenuEntry[] = [
  {
    group: 'Investimentos',
    kinds: ['PJ'],
    text: 'Cadastro da empresa',
    screen: 'RegistrationHomeScreen',
    description: 'Faturamento, endereços e sócios',
  },
];
