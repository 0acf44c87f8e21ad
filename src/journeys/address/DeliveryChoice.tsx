/*
 * Shows the possible destinations of a card as radio buttons, or the empty state if there are
 * none. The chosen destination lives in the parent: it comes in as `value`, and a press goes from
 * the button's id back to the same delivery and out through `onChange`.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Emptiness, type WhenEmpty } from '../pages/emptiness';
import { type Delivery, placeOf, streetOf } from './delivery';

interface Props {
  label?: string;
  /** Usually the result of `deliveriesOf`. */
  deliveries: Delivery[];
  /** Usually `NoAddress`. */
  empty?: WhenEmpty;
  value?: Delivery;
  onChange(delivery: Delivery): void;
}

/**
 * Address 2 becomes "2", and the branch, which has no number, becomes "branch". Ids must differ
 * within a list, because `find` returns the first match.
 */
const idOf = ({ codigoSequencialEndereco }: Delivery) => String(codigoSequencialEndereco ?? 'branch');

const describe = (delivery: Delivery) =>
  delivery.agencia ? delivery.textoLogradouro : [placeOf(delivery), delivery.descricaoEndereco].filter(Boolean).join('\n');

/** Lets the customer choose where a card is sent. The form can't be submitted without a choice. */
export function DeliveryChoice({ label = 'Onde você quer receber?', deliveries, empty, value, onChange }: Props) {
  if (deliveries.length === 0) return <Emptiness empty={empty} />;
  return (
    <RadioButtonGroup
      name="delivery"
      label={label}
      required
      options={deliveries.map((delivery) => ({ id: idOf(delivery), label: streetOf(delivery), description: describe(delivery) }))}
      selectedId={value && idOf(value)}
      onSelect={(id) => onChange(deliveries.find((delivery) => idOf(delivery) === id) as Delivery)}
    />
  );
}
