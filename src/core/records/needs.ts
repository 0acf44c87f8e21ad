/**
 * What a customer needs for using a screen. Screens without needs are open to everybody, also before the login. All others ask for a
 * login, unless they are for `visitors too`.
 *
 * - `customer`: of any kind.
 * - `person`, `company`: the customer is one.
 * - `adult`, `youth`: whether it's a youth account.
 * - `account`: the customer has an account, which may also be abroad.
 * - `account in reais`: the screen moves or shows money in reais.
 * - `more than savings`: the customer doesn't only have a savings account.
 * - `in Brazil`: the customer belongs to the bank in Brazil, with or without an account.
 * - `abroad`: the customer has an account at one of the bank's units abroad.
 * - `visitors too`: the screen is also open before the login. The other needs then only count after it.
 * - `released phone`: the screen moves money. Customers can open it, but have to release their phone first.
 */
export type Need =
  | 'customer'
  | 'person'
  | 'company'
  | 'adult'
  | 'youth'
  | 'account'
  | 'account in reais'
  | 'more than savings'
  | 'in Brazil'
  | 'abroad'
  | 'visitors too'
  | 'released phone';
