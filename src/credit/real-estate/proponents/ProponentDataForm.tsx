/*
 * Changes the email, phone number and attorney of one proponent. The person is found in the
 * freshly queried list by the index from the route, and a message appears if that place is empty.
 * Contact data has a draft of its own, while attorney changes share theirs with the list of
 * proponents, so a change begun there continues here. Saving sends everything in one update and
 * then clears both.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { formatCpf, formatPhone } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { CreditPage } from '../../shared/CreditPage';
import { createDrafts, useDraft } from '../../shared/drafts';
import { saved } from '../../shared/saved';
import { MaskedField } from '../MaskedField';
import { AttorneyFields } from './AttorneyFields';
import { changes, storedAttorney, updateOf } from './attorney';
import { getProponentsList, type Proponent, updateProponent } from './operations';

/**
 * Holds only what was typed. A missing entry means untouched and shows the stored value, while an
 * empty string means the customer emptied the field.
 */
const contacts = createDrafts<Partial<Pick<Proponent, 'email' | 'phone'>>>();

/** `id` is the index in the list, because CPFs must not be passed through routes. */
type Props = ScreenProps<{ proposalNumber: string; id: number }>;

export default function ProponentDataForm({ navigation, route }: Props) {
  const { proposalNumber, id } = route.params;
  const query = useAnswer(getProponentsList, { numeroProposta: proposalNumber });
  const stored = query.data?.[id];
  // The CPF is part of the key, so text typed for one person doesn't show up for another who has
  // moved to the same index.
  const contact = useDraft(contacts, `${proposalNumber} ${stored?.cpf}`, {});
  const typed = contact.draft;
  // Holds the changes for the whole proposal, by CPF, so only this proponent's entry may be
  // touched here.
  const { draft: updates, change } = useDraft(changes, proposalNumber, {});

  async function submit() {
    if (!stored) return;
    // Typed values win over stored ones. The attorney is part of the request even if only the
    // email changed, so without a pending change the stored one is sent again. Otherwise the
    // update would say that there is none.
    const update = updateOf(proposalNumber, { ...stored, ...typed }, updates[stored.cpf] ?? storedAttorney(stored));
    if (!(await saved(() => updateProponent(update)))) return;
    contact.clear();
    // Without this, the list would still count the attorney as a pending change and stay in
    // editing mode.
    change({ [stored.cpf]: undefined });
    navigation.goBack();
  }

  return (
    <CreditPage
      heading="Proponentes"
      onSubmit={() => void submit()}
      footer={query.data && <Button label="Salvar" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {() =>
          stored ? (
            <>
              <Details
                details={[
                  { label: 'Nome', value: stored.name },
                  { label: 'CPF', value: formatCpf(stored.cpf) },
                ]}
              />
              <MaskedField
                type="email"
                name="email"
                label="E-mail"
                value={typed.email ?? stored.email}
                wrong="Email inválido"
                onChangeText={(text) => contact.change({ email: text })}
              />
              <MaskedField
                type="cel-phone"
                name="cel-phone"
                label="Celular"
                value={typed.phone ?? formatPhone(stored.phone)}
                wrong="O telefone é inválido"
                onChangeText={(text) => contact.change({ phone: text })}
              />
              <AttorneyFields
                of={stored.cpf}
                attorney={updates[stored.cpf] ?? storedAttorney(stored)}
                onChange={(attorney) => change({ [stored.cpf]: attorney })}
              />
            </>
          ) : (
            <Message iconName="ui-user" title="Este proponente não está mais na proposta" action={{ label: 'Escolher outro' }} />
          )
        }
      </Loaded>
    </CreditPage>
  );
}
