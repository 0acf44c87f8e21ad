/*
 * Renders a small button that asks for older messages and is disabled during loading, so a second
 * press can't ask again.
 */
import { Button } from '@/design-system/components/press/Button';

interface Props {
  onLoadEarlier(): void;
  isLoadingEarlier?: boolean;
}

/** Shown above the oldest message of a chat. */
export const LoadEarlierMessagesButton = ({ onLoadEarlier, isLoadingEarlier }: Props) => (
  <Button
    kind="transparent"
    size="small"
    width="auto"
    label="Carregar mais mensagens"
    disabled={isLoadingEarlier}
    onPress={onLoadEarlier}
  />
);
