/*
 * Shows the chosen picture, the card and the price before the order is placed. All of it comes
 * from the draft of customFlow, and a new photo is written back there with change, without leaving
 * the page. Submitting hands the card and the draft to confirmCustomCard, which asks for the
 * password.
 */
import { Button } from '@/design-system/components/press/Button';
import { base64Uri } from '@/design-system/pictures';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { labelOf } from '@/journeys/movement/movement';
import { Details } from '@/journeys/pages/Details';
import { FormPage } from '../pages/FormPage';
import { useCard, WithCard } from '../store';
import { CardPicture } from './CardPicture';
import { actionFor, confirmCustomCard, customFlow, detailsOf, selectCustomCardImage } from './custom';
import { translate } from './texts';

export default function CustomCardConfirmation(props: FlowProps) {
  const { navigation } = props;
  const { draft, change } = useFlow(customFlow, props);
  // An own photo goes before the product's picture, and only with one is there a button to change
  // it.
  const { customImage: own, valueCustomCard: product } = draft;
  // As long as there is no card, onSubmit gets no handler, so nothing can be ordered.
  const card = useCard(draft);
  const changeImage = () => selectCustomCardImage(navigation, (customImage) => change({ customImage }));
  return (
    <FormPage
      title={translate('customCard.confirmation.header')}
      action={labelOf(actionFor(draft))}
      onSubmit={card && (() => confirmCustomCard(card, draft, navigation))}
    >
      <CardPicture uri={own ? base64Uri(own.base64) : product?.urlImagem} />
      {own && <Button label="Trocar imagem" kind="secondary" onPress={changeImage} />}
      <WithCard params={draft}>{(found) => <Details details={detailsOf(found, draft)} />}</WithCard>
    </FormPage>
  );
}
