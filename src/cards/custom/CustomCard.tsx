/*
 * Offers two ways to a custom card: a picture of the customer's own, or a design from the shop's
 * price list. One request loads the products, which are split into the one for own pictures and
 * the rest, shown as carousel tiles. Either choice calls next with both customImage and
 * valueCustomCard, so the confirmation page gets a picture and a price that belong together.
 */
import { Platform, View } from 'react-native';
import { useAnswer } from '@/core/query';
import { Carousel, type SlideProps } from '@/design-system/components/carousel/Carousel';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Title } from '@/design-system/components/text/Title';
import { PressArea } from '@/design-system/press/PressArea';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { FormPage } from '../pages/FormPage';
import { type CardParamsGiven, cardParamsIn } from '../store';
import { CardPicture } from './CardPicture';
import { customFlow, selectCustomCardImage, writePrice } from './custom';
import { CUSTOM_IMAGE_TYPE, getStoreProductsPricesRequest, type Product } from './operations';

const isOwn = ({ codigoGaleria }: Product) => codigoGaleria === CUSTOM_IMAGE_TYPE;

/** Lets the customer choose their own picture or one of the bank's designs. */
export default function CustomCard(props: FlowProps<CardParamsGiven>) {
  const { next } = useFlow(customFlow, props, cardParamsIn);
  const query = useAnswer(getStoreProductsPricesRequest);
  // A tile takes 40% of the safe frame's width, plus 10 on Android: a width of 400 gives 170 there
  // and 160 elsewhere.
  const customCardCarouselWidth = useSafeFrame().width * 0.4 + (Platform.OS === 'android' ? 10 : 0);
  return (
    <FormPage title="Personalizar cartão">
      <Title>Qual imagem vai no seu cartão?</Title>
      <Loaded query={query}>
        {(products) => {
          // Undefined if the list has no product with this code. The row for an own photo is still
          // shown then, without a price, and submitter falls back to the same code.
          const valueCustomCard = products.find(isOwn);
          // Picking a design passes customImage as undefined on purpose: a photo in the draft
          // would be shown instead of the design on the confirmation page, and be uploaded with
          // the order.
          const designs = products.filter((product) => !isOwn(product));
          return (
            <>
              <CardRows>
                <NavigationLine
                  label="Usar uma foto minha"
                  description={writePrice(valueCustomCard)}
                  prefixIconProps={{ name: 'ui-camera' }}
                  onPress={() => selectCustomCardImage(props.navigation, (customImage) => next({ customImage, valueCustomCard }))}
                />
              </CardRows>
              {designs.length > 0 && <SectionHeading>Desenhos prontos</SectionHeading>}
              <View style={edgeToEdge}>
                <Carousel
                  data={designs}
                  itemWidth={customCardCarouselWidth}
                  renderItem={({ item }) => (
                    <ImageTile product={item} onPress={() => next({ customImage: undefined, valueCustomCard: item })} />
                  )}
                />
              </View>
            </>
          );
        }}
      </Loaded>
    </FormPage>
  );
}

/**
 * The carousel's props are spread first, so that the feedback, label and handler given here win
 * over them. Its style is taken out and merged after the tile's own.
 */
const ImageTile = ({ product, onPress, style, ...slide }: { product: Product; onPress(): void } & SlideProps) => (
  <PressArea
    {...slide}
    feedback="opacity"
    accessibilityLabel={`${product.nomeProduto}, ${writePrice(product)}`}
    onPress={onPress}
    style={[tile, style]}
  >
    <CardPicture uri={product.urlImagem} whole />
    <Label>{product.nomeProduto}</Label>
    <Caption>{writePrice(product)}</Caption>
  </PressArea>
);

const edgeToEdge = { marginHorizontal: -16 };
const tile = { gap: 4 };
