/*
 * Plays the bank's side of the cart in the sandbox: it answers the operations that read and change
 * the cart, and the one that lists coupons. The items and the applied coupon are in a record of
 * the customer, which the answers change in place, while the available coupons are kept with the
 * bank. Each change ends in write(), which works out the whole cart from that record, so no
 * amounts are stored. Refusals are thrown before the record is changed.
 */
import { DateUtil } from '@/core/date';
import { answer, type Bank, type Customer, refuse } from '@/sandbox';
import { findMarketCoupons } from '../coupons/operations';
import { productAt, refuseMinors, wireProduct } from '../sandbox';
import { addToCart, applyCoupon, type Cart, changeItem, findCart, removeCoupon } from './operations';

interface Coupon {
  code: string;
  title: string;
  text: string;
  /** In per cent. */
  discount: number;
  isFreightFree?: boolean;
  /** The last day, "YYYY-MM-DD". */
  until?: string;
}

const couponsOf = ({ records, clock }: Bank) =>
  records('marketplace coupons', (): Coupon[] => {
    // Days count from the sandbox's clock, so the list has both a coupon with 45 days left and one
    // that ended 8 days ago.
    const day = (days: number) => DateUtil.format(DateUtil.addDays(clock.now(), days), 'YYYY-MM-DD');
    return [
      { code: 'BEMVINDO10', title: '10% de desconto', text: 'Em todas as lojas do Bazarin.', discount: 10 },
      {
        code: 'FRETEBOM',
        title: 'Frete grátis',
        text: 'Na entrega econômica.',
        discount: 0,
        isFreightFree: true,
        until: day(45),
      },
      { code: 'VERAO20', title: '20% de desconto', text: 'Só no verão.', discount: 20, until: day(-8) },
    ];
  });

/**
 * The last day itself still counts. Dates written as YYYY-MM-DD sort as text in the order of time,
 * so comparing strings is enough. A coupon without `until` doesn't expire.
 */
const isOver = ({ until }: Coupon, { clock }: Bank) => until !== undefined && until < DateUtil.format(clock.now(), 'YYYY-MM-DD');

const MOST = 50;

/** Some products have only a few left in stock. */
const stockOf = (sku: string) => (Number(sku) % 7 === 0 ? 3 : 40);

/**
 * The answers below change this record in place and rely on getting the same one at the customer's
 * next visit.
 */
export const cartOf = ({ records }: Customer) =>
  records('marketplace cart', () => ({
    items: [] as { sku: string; seller: string; quantity: number }[],
    coupon: undefined as Coupon | undefined,
  }));

/** A coupon that has expired in the meantime no longer counts. */
export function couponIn(customer: Customer, bank: Bank): Coupon | undefined {
  const { coupon } = cartOf(customer);
  return coupon && !isOver(coupon, bank) ? coupon : undefined;
}

function write({ customer, bank }: { customer: Customer; bank: Bank }): Cart {
  const { items } = cartOf(customer);
  const coupon = couponIn(customer, bank);
  const list = items.map(({ sku, seller, quantity }) => {
    const product = productAt(sku, seller);
    // Stock doesn't limit what can be added. Five units of a product with 3 in stock are accepted,
    // and isShort then reports the item in the cart.
    const item = { textoNomeVendedor: product.shop.name, quantidadeProduto: quantity, quantidadeDisponivelProduto: stockOf(sku) };
    return { ...wireProduct(product), ...item };
  });
  // Adds up in cents and converts to reais only at the end. With 10% off 1999 cents, the discount
  // of 199.9 is rounded to 200 cents, which is 2 reais.
  const cents = items.reduce((sum, { sku, seller, quantity }) => sum + productAt(sku, seller).price * quantity, 0);
  return {
    listaItemCarrinho: list,
    valorTotalProduto: cents / 100,
    valorDesconto: Math.round((cents * (coupon?.discount ?? 0)) / 100) / 100,
    textoCodigoCupom: coupon?.code,
  };
}

/**
 * Returns the quantity or throws, so it can stand inside an assignment and a refused quantity
 * leaves the cart as it was. With 48 units in the cart, adding 3 makes 51 and is refused.
 */
const checked = (quantity: number) => {
  if (quantity > MOST) throw refuse(422, `Você pode levar até ${MOST} unidades de cada produto.`);
  return quantity;
};

export const answers = [
  answer(findCart, write),
  answer(addToCart, (visit) => {
    refuseMinors(visit);
    const { body, customer } = visit;
    const { items } = cartOf(customer);
    const { sku, shop } = productAt(body.codigoIdentificadorUnidadeEstoqueProduto, body.textoNomeVendedorItemProduto);
    const known = items.find((item) => item.sku === sku);
    if (known) known.quantity = checked(known.quantity + body.quantidadeProduto);
    else items.push({ sku, seller: shop.id, quantity: checked(body.quantidadeProduto) });
    return write(visit);
  }),
  answer(changeItem, (visit) => {
    const { body, customer } = visit;
    const { items } = cartOf(customer);
    const item = items[body.codigoPosicaoItemCarrinho];
    // The position may belong to another product by now, so the sku must match too. Position -1,
    // which cartChanges.quantity sends for an item it can't find, is also refused here.
    if (!item || item.sku !== body.codigoIdentificadorUnidadeEstoqueProduto) throw refuse(409, 'Este produto saiu do carrinho.');
    // Removing an item moves the later ones up by one, so their old positions no longer hold.
    if (body.quantidadeProduto === 0) items.splice(body.codigoPosicaoItemCarrinho, 1);
    else item.quantity = checked(body.quantidadeProduto);
    return write(visit);
  }),
  answer(applyCoupon, (visit) => {
    const { body, customer, bank } = visit;
    // The codes in the list are in capitals, so "bemvindo10" also finds its coupon.
    const coupon = couponsOf(bank).find(({ code }) => code === body.textoCodigoCupom.toUpperCase());
    if (!coupon) throw refuse(422, 'Cupom inválido', { errorCode: 'CUPOM_INVALIDO' });
    if (isOver(coupon, bank)) throw refuse(422, 'Cupom expirado', { errorCode: 'CUPOM_EXPIRADO' });
    // Takes the place of a coupon applied earlier, as a cart holds one at most.
    cartOf(customer).coupon = coupon;
    return write(visit);
  }),
  answer(removeCoupon, (visit) => {
    cartOf(visit.customer).coupon = undefined;
    return write(visit);
  }),
  answer(findMarketCoupons, ({ bank }) => ({
    listaCupom: couponsOf(bank)
      .filter((coupon) => !isOver(coupon, bank))
      .map(({ code, title, text, until }) => ({
        textoCodigoCupom: code,
        textoTituloCupom: title,
        textoDescricaoCupom: text,
        dataValidadeCupom: until,
      })),
  })),
];
