/*
 * Shows a proposal as a row that opens it when pressed and uncovers a delete button when swiped.
 * The row hands over a handle, which the deletion uses to close it again once the customer has
 * answered.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { ProposalRow } from '@/journeys/tracker/Tracker';
import { SwipeRow, type SwipeRowHandle } from '@/ui-kit/list/SwipeRow';
import type { ListedProposal } from '../records';
import { askToDelete } from './deletions';
import { stateView } from './states';

/**
 * Serves as both the button's width and the swipe distance, so the row stops exactly at the
 * button's edge.
 */
const BUTTON_WIDTH = 150;

/** Swiping left shows the delete button. */
export function DeletableProposal({ proposal, onPress }: { proposal: ListedProposal; onPress(): void }) {
  const styles = useStyles(DeletableProposalStyles);
  // A ref, because the handle is needed only when the deletion ends and storing it mustn't render
  // the row again.
  const row = useRef<SwipeRowHandle | null>(null);
  return (
    <SwipeRow
      left={-BUTTON_WIDTH}
      onHandle={(handle) => (row.current = handle)}
      hidden={
        <PressArea
          accessibilityLabel="Excluir"
          accessibilityHint="Excluir"
          style={styles.delete}
          onPress={() => void askToDelete(proposal, () => row.current?.closeRow())}
        >
          <Label color={styles.textColor}>Excluir</Label>
        </PressArea>
      }
    >
      <View style={styles.front}>
        <ProposalRow
          title={proposal.textoDescricaoItem}
          description={`Proposta ${proposal.numeroProposta}`}
          state={stateView(proposal.codigoEstadoProposta)}
          onPress={onPress}
        />
      </View>
    </SwipeRow>
  );
}

/**
 * The front needs its own background, or the button beneath would show through the closed row.
 */
const DeletableProposalStyles = createStyles((tokens) => ({
  front: { backgroundColor: tokens.ColorBackgroundNeutralDefault },
  delete: {
    flex: 1,
    alignSelf: 'flex-end',
    width: BUTTON_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tokens.ColorTextCritical,
  },
  textColor: tokens.ColorBackgroundNeutralDefault,
}));
