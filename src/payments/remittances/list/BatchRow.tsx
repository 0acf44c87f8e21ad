import { View } from 'react-native';
import { StringUtil } from '@/core/text';
import { ChoiceMark } from '@/design-system/components/choice/ChoiceMark';
import { TabularLine } from '@/design-system/components/line/TabularLine';
import { PressArea } from '@/design-system/press/PressArea';
import { awaitsMySignature, batchTitle, countOf, isReleased } from '../record/rules';
import type { Batch } from '../record/types';

interface Props {
  batch: Batch;
  isChosen: boolean;
  onToggle(): void;
  onOpen(): void;
}

/** Its box chooses it for the release; the rest opens it. */
export function BatchRow({ batch, isChosen, onToggle, onOpen }: Props) {
  const title = batchTitle(batch);
  const disabled = !awaitsMySignature(batch);
  const lines = [
    {
      description: countOf(batch.quantidadeLancamentos, 'pagamento'),
      value: StringUtil.formatMoneyInReal(batch.valorLancamentos),
    },
  ];
  const state = disabled && !isReleased(batch) ? 'Você assinou. Falta outra assinatura' : batch.situacao;
  return (
    <View style={row}>
      {!isReleased(batch) && (
        <PressArea
          accessibilityRole="checkbox"
          accessibilityLabel={title}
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
        <TabularLine label={title} description={state} lines={lines} onPress={onOpen} />
      </View>
    </View>
  );
}

const row = { flexDirection: 'row' } as const;
const box = { width: 44, justifyContent: 'center' } as const;
const rest = { flex: 1 };
