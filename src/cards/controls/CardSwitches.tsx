import { Switch } from '@/design-system/components/choice/Switch';
import { abroadState } from '../codes';
import { type Card, changeCard, type Effect, isBlocked, useRunningCommand } from '../store';
import { abroadText } from './options';

interface Props {
  card: Card;
  /** In place of the switch's own request. */
  send?(on: boolean): Promise<Effect>;
  /** The bank has accepted the new position. */
  onChanged(on: boolean): void;
}

/** Both show what the bank has last accepted, never what was only asked for. */
function CardSwitch({ card, name, send, onChanged, ...shown }: Props & Shown) {
  return (
    <Switch
      {...shown}
      loading={useRunningCommand() === name}
      onValueChange={async (on) => (await changeCard(card, name, on, send && { send: () => send(on) })) && onChanged(on)}
    />
  );
}

type Shown = { name: 'blocked' | 'abroad'; label: string; description: string; value: boolean };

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
