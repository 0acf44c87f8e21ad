import type { Navigation } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { useBack } from '@/journeys/flow/useBack';
import { CreditPage } from '../../shared/CreditPage';
import { useWish } from '../simulation/useWish';
import { WishFields } from '../simulation/WishFields';
import type { UserData, Wish } from '../simulation/wish';

interface Props {
  initial: UserData;
  navigation: Navigation;
  onDone(wish: Wish): void;
  onBack(): void;
}

/** Covers the summary while the customer changes its figures. */
export function EditValues({ initial, navigation, onDone, onBack }: Props) {
  useBack(navigation, onBack);
  const form = useWish(initial, onDone);
  return (
    <CreditPage
      heading="Editar dados"
      title="O que você quer mudar?"
      onSubmit={form.submit}
      footer={<Button label="Recalcular" width="auto" onPressFormBehavior="submit" />}
    >
      <WishFields {...form} />
    </CreditPage>
  );
}
