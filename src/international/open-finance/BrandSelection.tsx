/*
 * Starts the transfer by storing the chosen institution in the draft and moving to the next step.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { BrandList } from '@/payments';
import { draftOf, type TransferParams, transferFlow } from './flow';

/**
 * Shared with the later screens, so that the whole flow has one header.
 */
export const HEADING = 'Trazer dinheiro';

/** The customer chooses the institution from which the money should come. */
export default function BrandSelection(props: FlowProps<TransferParams>) {
  const { next } = useFlow(transferFlow, props, draftOf);
  return (
    <ListScreen header={HEADING}>
      <BrandList onChoose={(brand) => void next({ brand })} />
    </ListScreen>
  );
}
