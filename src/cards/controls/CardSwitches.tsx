import type { Effect } from '@/core/request';
import { Switch } from '@/design-system/components/choice/Switch';
import { abroadState } from '../codes';
import { type Card, changeCard, isBlocked, useRunningCommand } from '../store';
import { abroadText } from './options';

interface Props {
  card: Card;
  /** Where the bank lists the card, if it isn't among the others. */
  list?(): Promise<Card[]>;
  /** Replaces the switch's usual request. */
  send?(on: boolean): Promise<Effect>;
  /** Tells the customer that the bank has refused the change. The default is an alert. */
  tell?(error: Error): void;
  /** Called once the bank has accepted the change. */
  onChanged(on: boolean): void;
}

/** Shows the state that the bank has confirmed, not the one requested. */
function CardSwitch({ card, name, list, send, tell, onChanged, ...shown }: Props & Shown) {
  return (
    <Switch
      {...shown}
      loading={useRunningCommand() === name}
      onValueChange={async (on) =>
        (await changeCard(card, name, on, { tell, list, ...(send && { send: () => send(on) }) })) && onChanged(on)
      }
    />
  );
}

type Shown = { name: 'blocked' | 'abroad'; label: string; description?: string; value: boolean };

export const BlockSwitch = (props: Props) => (
  <CardSwitch
    {...props}
    name="blocked"
    label="Bloqueio temporário"
    description="Recusa novas compras até você desbloquear"
    value={isBlocked(props.card)}
  />
);

export const AbroadSwitch = (props: Props) => (
  <CardSwitch
    {...props}
    name="abroad"
    label="Uso no exterior"
    description={abroadText(props.card)}
    value={abroadState(props.card.indicadorHabilitacaoExterior) === 'on'}
  />
);
