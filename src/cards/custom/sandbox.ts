/*
 * Plays the bank's part in the shop: it lists products, keeps uploaded pictures and takes orders.
 * An upload answers with a number, which the order has to bring back if its product has no
 * picture. Password, card, product and picture are checked before the plastic is replaced.
 */
import { ANY, answer, type Customer, cents, refuse, replacePlastic } from '@/sandbox';
import { checkCardPassword } from '../credential/sandbox';
import { destinationOf } from '../delivery/sandbox';
import { cardOfAccount, DONE } from '../store/sandbox';
import { CUSTOM_IMAGE_TYPE, getStoreProductsPricesRequest, type Product, requestCustomCard, uploadImage } from './operations';

/**
 * Drawn at 317 by 200, a ratio of 1.585, so it fills the frame of CardPicture almost exactly.
 */
function drawLandscape(sky: string, sun: string, land: string) {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 317 200"><rect width="317" height="200" fill="${sky}"/>
    <circle cx="230" cy="80" r="42" fill="${sun}"/><path d="M0 150Q80 90 160 140T317 120V200H0Z" fill="${land}"/></svg>`;
  // The encoding is needed for the colours: an unescaped # would begin the URI's fragment and cut
  // the picture off.
  return `data:image/svg+xml,${encodeURIComponent(picture)}`;
}

/**
 * A product without urlImagem is one that needs an upload; the order's check relies on that.
 */
const products: Product[] = [
  { codigoGaleria: 1, nomeProduto: 'Cerrado', valorProduto: 19.9, urlImagem: drawLandscape('#F6C98A', '#E2572B', '#6B3A1E') },
  { codigoGaleria: 2, nomeProduto: 'Litoral', valorProduto: 19.9, urlImagem: drawLandscape('#BFE6F2', '#FFB938', '#0E6B78') },
  { codigoGaleria: 3, nomeProduto: 'Serra', valorProduto: 19.9, urlImagem: drawLandscape('#2A2F55', '#F4F0DC', '#14714A') },
  { codigoGaleria: CUSTOM_IMAGE_TYPE, nomeProduto: 'Foto própria', valorProduto: 29.9 },
];

const picturesOf = ({ interim }: Customer) => interim('card pictures', (): string[] => []);

/**
 * push returns the new length, so the first picture gets number 1. The order finds it again at
 * index codigoImagem - 1.
 */
export const answers = [
  answer(getStoreProductsPricesRequest, () => products),
  answer(uploadImage, ({ customer, body }) => ({ codigoImagem: picturesOf(customer).push(body.imagemBase64) }), {
    fields: { codigoModalidadeCartao: ANY, imagemBase64: ANY },
  }),
  answer(
    requestCustomCard,
    ({ customer, user, bank, body: { codigoImagem = 0, ...body } }) => {
      // Comes first, so that a wrong password is refused before anything else is looked at.
      checkCardPassword(user, body.entradaValidacaoSenha6);
      const card = cardOfAccount(customer, body.numeroContaCartao);
      const product = products.find(({ codigoGaleria }) => codigoGaleria === body.codigoGaleria);
      if (!product) throw refuse(422, 'Este desenho saiu da loja');
      // Without an upload codigoImagem is 0, and index -1 finds nothing, so an order for an own
      // picture is refused.
      if (!product.urlImagem && !picturesOf(customer)[codigoImagem - 1]) throw refuse(422, 'Falta a imagem do cartão');
      // Handed over rather than run here. The address is looked up before replacePlastic starts,
      // so a customer without address number 1 is refused before this can be called.
      const pay = () =>
        bank.charge({ card, amount: cents(product.valorProduto), description: 'Cartão personalizado', reference: card.id });
      replacePlastic(bank, { card, address: destinationOf(customer, 1) }, pay);
      return DONE.centralCartoesV2;
    },
    { fields: { numeroContaCartao: ANY, codigoGaleria: ANY } },
  ),
];
