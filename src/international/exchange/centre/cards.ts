/*
 * Describes the rows of the exchange area as data: four main destinations, and three dollar rates
 * with the screens they lead to. `tela` is a screen's name, except for buying currency, which has
 * a path.
 */
import type { ExchangeRate } from '../operations';

const BUY_CURRENCY = 'tela/VendaMoedaEstrangeira/entrada';

/**
 * The order here is the order in the list.
 */
export const CARDS_FLUXOS_PRINCIPAIS = [
  { subtitulo: 'Enviar remessas', icone: 'money-note', tela: 'CentralVenda' },
  { subtitulo: 'Receber remessas', icone: 'banking-money-receive-2', tela: 'CentralCompra' },
  { subtitulo: 'Comprar moedas', icone: 'banking-spendings', tela: BUY_CURRENCY },
  { subtitulo: 'Conta Kov EUA', icone: 'kov-international', tela: 'InfoAberturaConta' },
];

/** The rates of the US dollar. `taxa` is the field of the exchange rate to show. */
export const CARDS_TAXAS_DE_CAMBIO_USD: { descricao: string; tela: string; taxa: keyof ExchangeRate }[] = [
  { descricao: 'Enviar remessa', tela: 'CentralVenda', taxa: 'vlTaxVnd' },
  { descricao: 'Receber remessa', tela: 'CentralCompra', taxa: 'vlTaxCmpr' },
  { descricao: 'Comprar moeda', tela: BUY_CURRENCY, taxa: 'vlTaxEspc' },
];
