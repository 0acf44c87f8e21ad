import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { StringUtil } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { CreditPage } from '../../shared/CreditPage';
import { useDraft } from '../../shared/drafts';
import { MaskedField } from '../MaskedField';
import { refreshRealEstate } from '../queries';
import { AttorneyFields } from './AttorneyFields';
import { changes, storedAttorney, updateOf } from './attorney';
import { type Proponent, updateProponent } from './operations';
import { useProponents } from './useProponents';

interface Props {
  navigation: Navigation;
  /** `id` is the place in the list: documents don't belong into routes. */
  route: { params: { proposalNumber: string; id: number } };
}

export default function ProponentDataForm({ navigation, route }: Props) {
  const { proposalNumber, id } = route.params;
  const query = useProponents(proposalNumber);
  const [typed, setTyped] = useState<Partial<Proponent>>({});
  const { draft: updates, change } = useDraft(changes, proposalNumber, {});

  async function submit() {
    const stored = query.data?.[id];
    if (!stored) return;
    const update = updateOf(proposalNumber, { ...stored, ...typed }, updates[stored.cpf] ?? storedAttorney(stored));
    if (!(await run(() => updateProponent(update).then(() => true)))) return;
    change({ [stored.cpf]: undefined });
    void refreshRealEstate();
    navigation.goBack();
  }

  return (
    <CreditPage
      heading="Proponentes"
      onSubmit={() => void submit()}
      footer={query.data && <Button label="Salvar" width="auto" onPressFormBehavior="submit" />}
    >
      <Loaded query={query}>
        {(list) => {
          const { cpf, name, email, phone } = list[id];
          return (
            <>
              <Details
                details={[
                  { label: 'Nome', value: name },
                  { label: 'CPF', value: StringUtil.formatCpf(cpf) },
                ]}
              />
              <MaskedField
                type="email"
                name="email"
                label="E-mail"
                value={typed.email ?? email}
                wrong="Email inválido"
                onChangeText={(text) => setTyped((before) => ({ ...before, email: text }))}
              />
              <MaskedField
                type="cel-phone"
                name="cel-phone"
                label="Celular"
                value={typed.phone ?? StringUtil.formatPhone(phone)}
                wrong="O telefone é inválido"
                onChangeText={(text) => setTyped((before) => ({ ...before, phone: text }))}
              />
              <AttorneyFields
                of={cpf}
                attorney={updates[cpf] ?? storedAttorney(list[id])}
                onChange={(attorney) => change({ [cpf]: attorney })}
              />
            </>
          );
        }}
      </Loaded>
    </CreditPage>
  );
}
