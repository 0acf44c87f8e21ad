import { useState } from 'react';
import { Button } from '@/design-system/components/press/Button';
import { useBack } from '@/journeys/flow/useBack';
import { CreditPage } from '../../shared/CreditPage';
import { WishFields } from '../simulation/WishFields';
import { isComplete, type UserData, type Wish } from '../simulation/wish';

interface Props {
  initial: UserData;
  onDone(wish: Wish): void;
  onBack(): void;
}

/** Covers the summary while the customer changes its figures. */
export function EditValues({ initial, onDone, onBack }: Props) {
  useBack(onBack);
  const [wish, setWish] = useState(initial);
  return (
    <CreditPage
      heading="Editar dados"
      title="O que você quer mudar?"
      onSubmit={() => isComplete(wish) && onDone(wish)}
      footer={<Button label="Recalcular" onPressFormBehavior="submit" />}
    >
      <WishFields wish={wish} onChange={setWish} />
    </CreditPage>
  );
}
