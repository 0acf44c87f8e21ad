import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { PRODUCT } from '../shared/products';
import { getBalances, type HeldProduct } from './operations';

export const useHoldings = () => useAnswer(getBalances);

export const isFund = (product: HeldProduct) => product.codigoProdutoOperacao === PRODUCT.FUND;

/** In cents. */
export const worthOf = (product: HeldProduct) => Money.cents(product.valorSaldoTotal);

/** Everything that the customer has in one product. */
export const totalHeld = async (codigoAtivo: number) =>
  Money.sum((await getBalances()).filter((each) => each.codigoAtivo === codigoAtivo).map(worthOf));

/** Several investments can belong to the same group, for example two deposits or two pension plans. */
export const keyOf = (product: HeldProduct) =>
  [
    product.codigoProdutoOperacao,
    product.codigoModalidadeOperacao,
    product.codigoGrupoAtivo,
    product.codigoAtivo,
    product.textoSubModalidadeInvestimento,
  ].join('/');

const EMPTIED = {
  valorSaldoTotal: '0',
  valorSaldoDisponivel: '0',
  valorSaldoCarencia: '0',
  valorSaldoBloqueado: '0',
  dataLimiteCarencia: '',
};

/** The current data of an investment. The bank no longer lists investments that have been fully redeemed. */
export function useHolding(known: HeldProduct): HeldProduct {
  const { data } = useHoldings();
  if (!data) return known;
  return data.find((each) => keyOf(each) === keyOf(known)) ?? { ...known, ...EMPTIED };
}

export function openHolding(detail: HeldProduct, navigation: Navigation) {
  if (!isFund(detail)) return navigation.navigate('ModalityDetail', { detail });
  const codigoFundo = detail.codigoGrupoAtivo;
  navigation.navigate('Fund', {
    item: { codigoFundo, valorRentabilidadePrimeiroAno: detail.valorSaldoTotal },
    myFund: true,
    trackingOptions: { eventPrefix: `GFI${codigoFundo}` },
  });
}
