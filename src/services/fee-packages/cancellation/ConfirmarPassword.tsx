import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { SigningFooter } from '@/journeys/order/SigningFooter';
import { Details } from '@/journeys/pages/Details';
import { currentFacts, currentName, scheduledFacts } from '../fees';
import { packageFlow } from '../flow';
import { ownKind } from '../kinds';
import { cancelCurrent, cancelScheduled } from '../orders';
import { PackagePage } from '../PackagePage';
import { isComing } from '../queries';

/** Persons type their password on this screen. Companies are asked for it only if it is needed. */
export default function ConfirmarPassword(props: FlowProps) {
  const { draft, finish } = useFlow(packageFlow, props);
  const { packages, isScheduled } = draft;
  const kind = ownKind();
  const { title, text } = isScheduled ? kind.cancelScheduled : kind.cancelCurrent;

  async function cancel(secret?: string) {
    const joined = isScheduled ? (await cancelScheduled(draft, secret)) && { term: [] } : await cancelCurrent(secret);
    if (joined) finish('ConfirmacaoCancelamento', { term: joined.term });
  }

  const footer = KovUser.isPJ() ? (
    <Button label={isScheduled ? 'CONFIRMAR' : 'CONFIRMAR COM SENHA'} onPress={() => void cancel()} />
  ) : (
    <SigningFooter action={isScheduled ? 'Cancelar agendamento' : kind.cancel} />
  );
  return (
    <PackagePage title={title} text={text} footer={footer}>
      <ScreenForm onSubmit={({ secret }) => void cancel(secret)}>
        <Details title={currentName(packages)} details={currentFacts(packages)} />
        {isComing(packages) && <Details title={kind.scheduled} details={scheduledFacts(packages)} />}
      </ScreenForm>
    </PackagePage>
  );
}
