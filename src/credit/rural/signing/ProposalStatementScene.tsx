/*
 * Shows the proposal's statement from the HTML in the route's parameters, so it can't be opened
 * without a loaded contract.
 */
import type { ScreenProps } from '@/core/navigation';
import { ListScreen } from '@/journeys/lists/ListScreen';
import { KovHtmlView } from '@/ui-kit/web/KovHtmlView';

/**
 * Also the statement's id and name in the list of documents to read.
 */
export const STATEMENT = 'Extrato da proposta';

export default function ProposalStatementScene({ route }: ScreenProps<{ html: string }>) {
  return (
    <ListScreen header={STATEMENT}>
      <KovHtmlView html={route.params.html} accessibilityLabel={STATEMENT} />
    </ListScreen>
  );
}
