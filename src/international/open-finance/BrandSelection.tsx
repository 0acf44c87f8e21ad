import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { BrandList } from '@/payments';
import { draftOf, type TransferParams, transferFlow } from './flow';

export const HEADING = 'Trazer dinheiro';

/** The customer chooses the institution from which the money should come. */
export default function BrandSelection(props: FlowProps<TransferParams>) {
  const { next } = useFlow(transferFlow, props, draftOf);
  return (
    <ScreenContainer header={<NavbarHeader title={HEADING} />} scrollable={false} withoutHorizontalPadding withoutVerticalPadding>
      <BrandList onChoose={(brand) => void next({ brand })} />
    </ScreenContainer>
  );
}
