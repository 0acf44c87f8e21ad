import { View } from 'react-native';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { PressArea } from '@/design-system/press/PressArea';
import { BatchLine } from '../record/BatchLine';
import { awaitsMySignature, batchTitle, isReleased } from '../record/rules';
import type { Batch } from '../record/types';

interface Props {
  batch: Batch;
  isChosen: boolean;
  onToggle(): void;
  onOpen(): void;
}

/** Its box chooses it for the release; the rest opens it. */
export function BatchRow({ batch, isChosen, onToggle, onOpen }: Props) {
  const disabled = !awaitsMySignature(batch);
  const state = disabled && !isReleased(batch) ? 'Você assinou. Falta outra assinatura' : batch.situacao;
  return (
    <View style={row}>
      {!isReleased(batch) && (
        <PressArea
          accessibilityRole="checkbox"
          accessibilityLabel={batchTitle(batch)}
          accessibilityState={{ checked: isChosen }}
          disabled={disabled}
          debounceTime={0}
          onPress={onToggle}
          style={box}
        >
          <ChoiceMark kind="checkbox" chosen={isChosen} disabled={disabled} />
        </PressArea>
      )}
      <View style={rest}>
        <BatchLine batch={batch} note={state} onPress={onOpen} />
      </View>
    </View>
  );
}

const row = { flexDirection: 'row' } as const;
const box = { width: 44, justifyContent: 'center' } as const;
const rest = { flex: 1 };
