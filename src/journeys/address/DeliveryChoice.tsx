import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { type Delivery, placeOf, streetOf } from './delivery';

interface Props {
  label?: string;
  /** Made by `deliveriesOf`. */
  deliveries: Delivery[];
  value?: Delivery;
  onChange(delivery: Delivery): void;
}

const idOf = ({ codigoSequencialEndereco }: Delivery) => String(codigoSequencialEndereco ?? 'branch');

const describe = (delivery: Delivery) =>
  delivery.agencia ? delivery.textoLogradouro : [placeOf(delivery), delivery.descricaoEndereco].filter(Boolean).join('\n');

/** Where a card is to go. Its form doesn't go on without a choice. */
export function DeliveryChoice({ label = 'Onde você quer receber?', deliveries, value, onChange }: Props) {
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
