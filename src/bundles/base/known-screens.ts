import type { Joined, Scenes } from '@/core/bundles';

type Files = [
  typeof import('@/insurance/personal-items/screens'),
  typeof import('@/payments/agreements/screens'),
  typeof import('@/payments/agreements/selection/screens'),
  typeof import('@/payments/batches/screens'),
  typeof import('@/payments/bills/screens'),
  typeof import('@/payments/central/screens'),
  typeof import('@/payments/checkout/cards/screens'),
  typeof import('@/payments/checkout/pay-or-receive/screens'),
  typeof import('@/payments/checkout/payer/screens'),
  typeof import('@/payments/checkout/receiver/screens'),
  typeof import('@/payments/dda/screens'),
  typeof import('@/payments/remittances/screens'),
  typeof import('@/payments/statement/agenda/screens'),
  typeof import('@/payments/statement/monthly/screens'),
  typeof import('@/payments/statement/screens'),
  typeof import('@/payments/transfers/screens'),
  typeof import('@/pix/charges/screens'),
  typeof import('@/pix/keys/screens'),
  typeof import('@/pix/scan/screens'),
  typeof import('@/pix/screens'),
  typeof import('@/pix/statement/screens'),
];
type Values<T> = T extends unknown ? T[keyof T] : never;
type TablesIn<T> = T extends Scenes ? T : T extends Record<string, Scenes> ? Values<T> : never;
type All = Joined<TablesIn<Values<Files[number]>>>;
type ParamsOf<S> = S extends { screen: (props: infer Props) => any }
  ? Props extends { route: { params?: infer Params } }
    ? NonNullable<Params>
    : object
  : never;
type AllScreens = { [Name in keyof All]: ParamsOf<All[Name]> };

declare module '@/core/records/navigation' {
  interface Screens extends AllScreens {}
}
