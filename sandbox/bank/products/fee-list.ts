import type { Customer } from '../customers';
import type { FeeContract } from './fee-packages';

/** The groups of services that have fees, by number. */
const groups = ['Saques', 'Transferências', 'Boletos', 'Extratos impressos', 'Cheques', 'Folha de pagamento'] as const;
export type FeeGroup = (typeof groups)[number];

export interface FeePackage {
  code: number;
  name: string;
  /** Monthly, in cents. */
  price: number;
  /** The number of free uses per month. */
  includes: Partial<Record<FeeGroup, number>>;
}

export const WITHOUT_LIMIT = 9999;

/** The first package of each list is free. Customers who haven't chosen another one have it. */
export const feePackages: Record<'PF' | 'PJ', FeePackage[]> = {
  PF: [
    { code: 0, name: 'Serviços essenciais', price: 0, includes: { Saques: 4, Transferências: 2, 'Extratos impressos': 2 } },
    { code: 101, name: 'Pacote Simples', price: 1490, includes: { Saques: 6, Transferências: 8, Boletos: 10, Cheques: 5 } },
    {
      code: 102,
      name: 'Pacote Completo',
      price: 3290,
      includes: { Saques: 12, Transferências: 30, Boletos: WITHOUT_LIMIT, 'Extratos impressos': 4, Cheques: 10 },
    },
    {
      code: 103,
      name: 'Pacote Total',
      price: 5490,
      includes: {
        Saques: WITHOUT_LIMIT,
        Transferências: WITHOUT_LIMIT,
        Boletos: WITHOUT_LIMIT,
        'Extratos impressos': 8,
        Cheques: 20,
      },
    },
  ],
  PJ: [
    { code: 1000, name: 'Sem pacote', price: 0, includes: { Transferências: 0, Boletos: 0, 'Extratos impressos': 1 } },
    { code: 1001, name: 'Essencial', price: 2990, includes: { Transferências: 5, Boletos: 10 } },
    {
      code: 1002,
      name: 'Completo',
      price: 7990,
      includes: { Transferências: 20, Boletos: 50, 'Folha de pagamento': WITHOUT_LIMIT },
    },
  ],
};

export const feeGroups = groups.map((name, index) => ({ number: index + 1, name }));

/** What the services of the package would cost separately, in cents. */
export const priceWithout = ({ price }: FeePackage) => Math.round(price / 40) * 100;

export const packagesFor = ({ mode }: Pick<Customer, 'mode'>) => feePackages[mode === 'PJ' ? 'PJ' : 'PF'];

export const withoutFee = (customer: Pick<Customer, 'mode'>): FeeContract => ({
  current: { code: packagesFor(customer)[0].code, debitDay: 5 },
});
