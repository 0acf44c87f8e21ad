/*
 * Shows one cover as a card and reports changes through callbacks, without any state of its own.
 * An optional cover gets a switch, and a selected one shows its amount, as a slider if the limits
 * leave room and as plain text otherwise.
 */
import { inReais } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Switch } from '@/design-system/components/choice/Switch';
import { SimpleLine } from '@/design-system/components/line/SimpleLine';
import { KovSlider } from '@/ui-kit/form/KovSlider';
import type { Cover } from './covers';

interface Props {
  cover: Cover;
  onValue(value: number): void;
  onSelect(isSelected: boolean): void;
}

/** Divides the range into roughly a hundred steps or more, each a power of ten, so that amounts are round. */
const stepOf = ({ minimum, maximum }: Cover) => 10 ** Math.max(0, Math.floor(Math.log10(maximum - minimum)) - 2);

/**
 * The slider's step follows from the limits: from 10.000 to 500.000 the range is 490.000, its
 * logarithm rounds down to 5, and 10 to the power of 3 gives steps of 1.000. Ranges below 1.000
 * move in steps of 1.
 */
export function CoverLine({ cover, onValue, onSelect }: Props) {
  const { name, value, minimum, maximum, isSelected, isOptional } = cover;
  const isAdjustable = isSelected && maximum > minimum;
  return (
    <Card>
      {isOptional && <Switch label={name} value={isSelected} onValueChange={onSelect} />}
      {isAdjustable ? (
        <KovSlider
          expanded
          mode="money"
          label={isOptional ? 'Valor' : name}
          accessibilityLabel={name}
          value={value}
          minimumValue={minimum}
          maximumValue={maximum}
          step={stepOf(cover)}
          first
          style={{ marginHorizontal: 0 }}
          onValueChange={onValue}
        />
      ) : (
        isSelected && <SimpleLine label={isOptional ? 'Valor' : name} value={inReais(value)} />
      )}
    </Card>
  );
}
