import type { ScreenProps } from '@/core/navigation';
import { Note } from '@/journeys/pages/Note';
import { CardFace } from '../pages';
import { FormPage } from '../pages/FormPage';
import { type CardParams, cardParamsIn, useCard, WithCard } from '../store';
import { orderReissue } from './reissue';

export default function ReissueDigitalCard({ navigation, route }: ScreenProps<CardParams>) {
  const reissue = cardParamsIn(route.params);
  const card = useCard(reissue);
  return (
    <FormPage title="Segunda via" action="Gerar novo número" onSubmit={card && (() => orderReissue(card, reissue, navigation))}>
      <WithCard params={reissue}>{(found) => <CardFace card={found} />}</WithCard>
      <Note>O cartão digital ganha um novo número. Depois, troque o número nos sites e aplicativos onde ele está salvo.</Note>
    </FormPage>
  );
}
