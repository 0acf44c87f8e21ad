/*
 * Form to add, change or remove one beneficiary. It works on the list as it was when the screen
 * opened, builds a changed copy with the helpers for the list, and leaves storing and sharing out
 * to `keepBeneficiaries` before it goes back. The key in the route decides between changing and
 * adding.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { formatCpf, isValidCpf, onlyDigits } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { PersonNameField } from '@/journeys/asking/PersonNameField';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { QuoteScreen } from '../QuoteScreen';
import { useQuote } from '../quote';
import { keepBeneficiaries } from './BeneficiariesStep';
import { type Beneficiary, withBeneficiary, withoutBeneficiary } from './beneficiaries';
import { fetchKinshipDegrees } from './operations';

/**
 * Starting value for a new person. It gives way to 100 if the person is alone on the list, and to
 * the insurer's figure when equal shares are calculated.
 */
const FIRST_SHARE = 50;

/** Adds a beneficiary, or changes the one whose key is in the route. */
export default function BeneficiaryScreen(props: FlowProps & { route: { params?: { beneficiary?: number } } }) {
  const quote = useQuote(props);
  const all = useAnswer(fetchKinshipDegrees);
  // The state keeps the first draft it got. Saving changes the draft while this screen is still
  // open, and with the live list a person just added could count as a duplicate of themselves.
  const [{ beneficiaries: list = [], hasEqualShares = true }] = useState(quote.draft);
  // Without a key, or with one that isn't on the list, the screen adds a person.
  const known = list.find(({ key }) => key === props.route.params?.beneficiary);
  // Who is already on the list can be changed or removed even if the other degrees can't be loaded.
  const kinships = known && all.error ? { ...all, data: [{ id: known.kinshipId, label: known.kinship }], error: null } : all;
  // Leaves out the person being changed, whose own CPF would otherwise be reported as a duplicate.
  const others = list.filter((each) => each !== known);
  const [name, setName] = useState(known?.label ?? '');
  const [cpf, setCpf] = useState(known?.cpf ? formatCpf(known.cpf) : '');
  const [kinshipId, setKinshipId] = useState(known?.kinshipId ?? '');
  // Shown with a decimal comma and read back with a point: 33.34 becomes "33,34" and then 33.34
  // again, so an untouched share still equals the stored one in `submit`.
  const [share, setShare] = useState(String(known?.value ?? FIRST_SHARE).replace('.', ','));
  const value = Number(share.replace(',', '.'));
  const digits = onlyDigits(cpf);

  // Waits for the shares, so the previous screen opens with the final ones. It also goes back when
  // they couldn't be calculated.
  async function keep(changed: Beneficiary[], isEqual = hasEqualShares) {
    await keepBeneficiaries(quote, changed, isEqual);
    props.navigation.goBack();
  }

  function submit() {
    const kinship = kinships.data?.find(({ id }) => id === kinshipId)?.label ?? '';
    // Keys are positions from 1, so with two people on the list a new one gets 3.
    // `withBeneficiary` finds no such key and appends the person, whereas a known key replaces the
    // entry.
    const given = { key: known?.key ?? list.length + 1, label: name.trim(), cpf: digits, value, kinship, kinshipId };
    // If the customer types a share, the shares are no longer equal.
    void keep(withBeneficiary(list, given), hasEqualShares && (!known || known.value === value));
  }

  function cpfProblem() {
    // An empty CPF passes both checks, because the field is optional.
    if (digits && !isValidCpf(digits)) return 'CPF inválido';
    return digits && others.some((each) => each.cpf === digits) ? 'Este CPF já está na lista.' : undefined;
  }
  // Up to two decimals, with comma or point: "33,34" passes, while "33,345", "0" and "101" don't.
  const shareProblem = () =>
    /^\d+([.,]\d{1,2})?$/.test(share) && value > 0 && value <= 100 ? undefined : 'Informe um percentual entre 0,01 e 100.';

  return (
    <QuoteScreen onSubmit={submit} quote={quote} heading="Beneficiário" next={kinships.data && { label: 'Salvar' }}>
      <Loaded query={kinships}>
        {(degrees) => (
          <>
            <PersonNameField name="name" label="Nome completo" value={name} onChangeText={setName} />
            <TextField
              name="cpf"
              label="CPF"
              hint="Opcional"
              type="cpf"
              value={cpf}
              onChangeText={setCpf}
              customValidation={cpfProblem}
            />
            <SelectField
              name="kinship"
              label="Parentesco"
              required
              optionsList={degrees}
              optionsListTitle="Parentesco"
              value={kinshipId}
              onSelect={setKinshipId}
            />
            {others.length > 0 && (known || !hasEqualShares) && (
              <TextField
                name="share"
                label="Percentual (%)"
                keyboard="decimal"
                required
                maxLength={6}
                value={share}
                onChangeText={setShare}
                customValidation={shareProblem}
              />
            )}
            {known && (
              <Button label="Remover beneficiário" kind="transparent" onPress={() => keep(withoutBeneficiary(list, known.key))} />
            )}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}
