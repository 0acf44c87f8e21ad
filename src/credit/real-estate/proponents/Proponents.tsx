/*
 * Lists the buyers of a proposal and lets the customer edit, remove or confirm them. The submit
 * button depends on the mode: while editing it sends the pending attorney changes, otherwise it
 * has the bank check the list and goes back. Pending changes live in a draft shared with the form
 * for a single proponent, so returning from there with unsent ones keeps this screen in editing
 * mode. Contact data is changed only in that form.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { useDraft } from '../../shared/drafts';
import { saved } from '../../shared/saved';
import { changes, storedAttorney, updateOf } from './attorney';
import { getProponentsList, hasOccurences, type Proponent, removeProponent, updateProponent } from './operations';
import { ProponentCard } from './ProponentCard';

export default function Proponents({ navigation, route }: ScreenProps<{ proposalNumber: string }>) {
  const { proposalNumber } = route.params;
  const query = useAnswer(getProponentsList, { numeroProposta: proposalNumber });
  const { draft: updates, change } = useDraft(changes, proposalNumber, {});
  const [wantsToEdit, setWantsToEdit] = useState(false);
  const proponents = query.data ?? [];
  // Pairs each change with its proponent from the current list. A change whose CPF is no longer
  // listed is passed over, and so are entries set to undefined.
  const pending = proponents.flatMap((proponent) => {
    const attorney = updates[proponent.cpf];
    return attorney ? [{ proponent, attorney }] : [];
  });
  // Changes that couldn't be saved stay visible.
  const isEditing = wantsToEdit || pending.length > 0;

  async function remove({ cpf, name }: Proponent) {
    const isSure = await ask({
      title: 'Remover proponente?',
      text: `${name} deixa de fazer parte da proposta.`,
      yes: 'Remover',
      no: 'Voltar',
    });
    // The pending change goes only after the removal has worked. If the customer declines or the
    // call fails, it is kept.
    if (isSure && (await saved(() => removeProponent({ numeroProposta: proposalNumber, cpf })))) change({ [cpf]: undefined });
  }

  /** Sends all changes at once. If several fail, only the last error is shown. */
  async function confirmEdit() {
    // Without pending changes this simply ends editing, and no request is sent. With some,
    // `isEditing` stays true until the last one is saved.
    setWantsToEdit(false);
    await run(async () => {
      // Waits for every update, even if one fails early. If the second of three fails, the first
      // and third are still saved and cleared, and only the second remains to be sent again.
      const endings = await Promise.allSettled(
        pending.map(async ({ proponent, attorney }) => {
          await updateProponent(updateOf(proposalNumber, proponent, attorney));
          // Cleared one by one, right after its own update, so that a retry doesn't resend what
          // the bank already has.
          change({ [proponent.cpf]: undefined });
        }),
      );
      // The endings are in the order of the list, so this is the failure furthest down, not the
      // latest in time.
      const failure = endings.findLast((ending) => ending.status === 'rejected');
      // `allSettled` doesn't reject by itself, so the error is thrown again for `run` to see.
      if (failure) throw failure.reason;
    });
  }

  async function verifyOccurences() {
    const found = await run(() => hasOccurences({ numeroProposta: proposalNumber }));
    // Undefined means that the check gave no answer, so the screen stays open. It must be told
    // apart from false, which means that nothing was found.
    if (found === undefined) return;
    if (found) {
      await ask({
        icon: 'interface-alert-diamond',
        title: 'Preste atenção',
        text: 'Há uma pendência. Confira os dados de cada proponente, como e-mail e telefone, para continuar a contratação.',
        yes: 'OK, ENTENDI',
      });
    }
    navigation.goBack();
  }

  return (
    <CreditPage
      heading="Proponentes"
      title="Quem compra o imóvel?"
      onSubmit={() => void (isEditing ? confirmEdit() : verifyOccurences())}
      footer={
        query.data && (
          <>
            <Button label={isEditing ? 'Atualizar' : 'Confirmar'} onPressFormBehavior="submit" />
            {!isEditing && (
              <>
                <Button
                  label="Novo proponente"
                  kind="secondary"
                  onPress={() => navigation.navigate('NewProponent', { proposalNumber })}
                />
                <Button label="Editar dados" kind="transparent" onPress={() => setWantsToEdit(true)} />
              </>
            )}
          </>
        )
      }
    >
      <Loaded query={query}>
        {(list) =>
          list.map((proponent, id) => (
            <ProponentCard
              key={proponent.cpf}
              {...proponent}
              id={id}
              editing={
                isEditing
                  ? {
                      attorney: updates[proponent.cpf] ?? storedAttorney(proponent),
                      onAttorney: (attorney) => change({ [proponent.cpf]: attorney }),
                      // Passes the index rather than the CPF, which must not be part of a route.
                      onEdit: () => navigation.navigate('ProponentDataForm', { proposalNumber, id }),
                      onRemove: () => void remove(proponent),
                    }
                  : undefined
              }
            />
          ))
        }
      </Loaded>
    </CreditPage>
  );
}
