// What the balances say wherever they show.

export const AVAILABLE_BALANCE = 'Saldo disponível';
export const OVERDRAFT_BALANCE = 'Você está usando o limite da conta';
export const FUTURE_BALANCE_LABEL = 'Lançamentos futuros';
export const REFRESH_CONTROL_TEXT = 'Carregando...';
export const SERVICE_UNAVAILABLE = 'Saldo indisponível agora';
export const UNAVAILABLE_BALANCE = 'Não foi possível calcular';
/**
 * The same text for any amount, so that not even the number of digits shows.
 */
export const MASKED_MONEY_VALUE = 'R$ ***';
