/*
 * Shows the five kinds of selectable cards with the same three plans, some with a choice given
 * from outside and one with an error message.
 */
import { photo, Sample } from '../../gallery';
import { Label } from '../text/Label';
import {
  SelectableCardsCompact,
  SelectableCardsComplete,
  SelectableCardsCustom,
  SelectableCardsImageOnly,
  SelectableCardsSimple,
} from '.';

/**
 * One list serves several kinds, so each item has more fields than a single kind displays. Plan b
 * has long texts to show wrapping, and plan c is disabled.
 */
const plans = [
  { id: 'a', label: 'Essencial', description: 'Assistência em casa', value: 'R$ 12,90', iconName: 'home', source: photo },
  {
    id: 'b',
    label: 'Completo para toda a família',
    description: 'Assistência em casa e na estrada, com sorteios todo mês',
    value: 'R$ 29,90',
    iconName: 'car',
    source: photo,
  },
  {
    id: 'c',
    label: 'Viagem',
    description: 'Indisponível agora',
    value: 'R$ 9,90',
    iconName: 'ui-rating',
    source: photo,
    disabled: true,
  },
];

/**
 * Custom gets only id and label, and its content is built here from the label.
 */
export default () => (
  <>
    <Sample title="Compact">
      <SelectableCardsCompact label="Plano" items={plans} />
    </Sample>
    <Sample title="Simple">
      <SelectableCardsSimple items={plans} error="Escolha um plano" />
    </Sample>
    <Sample title="Complete">
      <SelectableCardsComplete items={plans} selectedId="b" />
    </Sample>
    <Sample title="ImageOnly">
      <SelectableCardsImageOnly items={plans} selectedId="a" />
    </Sample>
    <Sample title="Custom">
      <SelectableCardsCustom items={plans.map(({ id, label }) => ({ id, label, children: <Label>{label}</Label> }))} />
    </Sample>
  </>
);
