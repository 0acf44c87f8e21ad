/*
 * Carries a custom card from the choice of a picture to the result page. The two pages fill a
 * CustomRequest in customFlow, then confirmCustomCard opens the password page with a handler made
 * by submitter. That handler lets sign run the upload and the order, and reports the result once
 * sign is done. The pages, the signing and the result take their wording from the same helpers, so
 * they agree on card and price.
 */
import type { Navigation } from '@/core/navigation';
import { inReais, Money } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { sign } from '@/journeys/order/sign';
import { fact } from '@/journeys/pages/Details';
import { KovDocumentSelector } from '@/ui-kit/document/KovDocumentSelector';
import { inputOf } from '../credential';
import { forCard } from '../delivery/lostOrders';
import { RELEASE_NEW_CARD, showDeliveries, tellOrdered } from '../delivery/tellOrdered';
import { showPage } from '../pages';
import { type Card, type CardParams, nameCard } from '../store';
import { CUSTOM_IMAGE_TYPE, type Product, requestCustomCard, type Uploaded, uploadImage } from './operations';
import { translate } from './texts';

interface CustomImage {
  /**
   * Sent to uploadImage as it is; to show it, the confirmation page turns it into a URI with
   * base64Uri.
   */
  base64: string;
}

interface CustomRequest extends CardParams {
  /** Undefined if the bank's shop has no price for the customer's own picture. */
  valueCustomCard?: Product;
  /**
   * Undefined for one of the bank's designs, in which case nothing is uploaded.
   */
  customImage?: CustomImage;
}

export const customFlow = defineFlow<CustomRequest>({ steps: [{ name: 'CustomCard' }, { name: 'CustomCardConfirmation' }] });

/**
 * Returns nothing to wait for: callers continue in onImage, which gets the picked picture's text
 * wrapped as a CustomImage.
 */
export function selectCustomCardImage(navigation: Navigation, onImage: (customImage: CustomImage) => void) {
  new KovDocumentSelector(navigation, 'DocumentPreviewScreen').beginPicker(
    KovDocumentSelector.DOCUMENT_TYPES.IMAGE,
    (base64) => onImage({ base64 }),
    { mask: 'rg', showCutView: false, maximumDimension: 1000, titleHTML: 'De onde vem a imagem?' },
  );
}

/**
 * Undefined without a product. The object is tested and not its price, so a price of 0 is still
 * written.
 */
export const writePrice = (product?: Product) => product && inReais(product.valorProduto);

/**
 * Without a product there is no amount to confirm, so the action is plain text instead of a
 * movement.
 */
export const actionFor = ({ valueCustomCard: product }: CustomRequest): string | Movement =>
  product ? { does: 'order', amount: Money.cents(product.valorProduto) } : 'Pedir cartão';

export const detailsOf = (card: Card, { valueCustomCard }: CustomRequest) => [
  ...fact('Cartão', nameCard(card)),
  ...fact('Valor', writePrice(valueCustomCard)),
];

/** Returns the handler for the typed password, which places the order. */
export function submitter(card: Card, request: CustomRequest, navigation: Navigation) {
  const { valueCustomCard, customImage } = request;
  const { numeroContaCartao, codigoModalidadeCartao } = card;
  // A request without a product counts as one for an own picture.
  const codigoGaleria = valueCustomCard?.codigoGaleria ?? CUSTOM_IMAGE_TYPE;
  // Kept, so that the picture isn't uploaded again after a wrong password.
  let uploaded: Uploaded | undefined;

  // Can be called again after a failure. The kept upload lives outside this function, so later
  // calls share it.
  return async (secret: string) => {
    const done = await sign({
      title: forCard(actionFor(request), card),
      // The deliveries don't tell this card from one that replaces the present one, so nothing is looked up there.
      leave: () => showDeliveries(navigation, numeroContaCartao),
      typed: secret,
      length: 6,
      async prepare() {
        // Assigns only while nothing is kept. If the upload throws, the variable stays undefined
        // and the next attempt uploads again; after a success, it is skipped.
        if (customImage) uploaded ??= await uploadImage({ codigoModalidadeCartao, imagemBase64: customImage.base64 });
      },
      // Spreading an undefined upload adds nothing, so the order of a design goes out without
      // codigoImagem. The password input is built anew for each password that is tried.
      send: async (password) =>
        requestCustomCard({
          ...uploaded,
          numeroContaCartao,
          codigoGaleria,
          entradaValidacaoSenha6: await inputOf(card, password),
        }),
    });
    // Nothing is reported for an order that wasn't completed.
    if (!done) return;
    const result = { title: 'Cartão personalizado pedido', text: RELEASE_NEW_CARD };
    tellOrdered(navigation, { ...result, cardAccountNumber: numeroContaCartao, details: detailsOf(card, request) });
  };
}

/**
 * Each call makes a new submitter, so a kept upload belongs to one password page. Customers who go
 * back and change the photo get a fresh upload with the next confirmation.
 */
export const confirmCustomCard = (card: Card, request: CustomRequest, navigation: Navigation) =>
  showPage(navigation, 'LumenoPassword', {
    titleHeader: translate('customCard.confirmation.header'),
    title: translate('lumenoPassword.title6'),
    label: translate('lumenoPassword.label6'),
    accessibilityLabel: translate('lumenoPassword.accessibilityLabel6'),
    labelButton: translate('lumenoPassword.labelButton'),
    length: 6,
    onClick: submitter(card, request, navigation),
  });
