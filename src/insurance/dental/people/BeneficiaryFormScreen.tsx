/*
 * Asks for one person's data and stores them in the proposal, under the code given by the route.
 * The proposal's people are loaded first, because they decide whether the fields start filled in
 * and which CPFs are already in use. On submit the values are converted to the dental company's
 * format, merged with what was recorded and saved. After a successful save or removal the quote
 * moves on, and a failure leaves the customer on the form.
 */
import { useState } from 'react';
import { formatCpf, onlyDigits } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import type { Values } from '@/design-system/form';
import { PersonNameField } from '@/journeys/asking/PersonNameField';
import { futureError } from '@/journeys/day/futureError';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { run } from '@/journeys/task/run';
import { sendAdjustEvent } from '../../kit/tags';
import { padTaxNumber } from '../../kit/texts';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { useQuote } from '../../quote/quote';
import { DENTAL, DENTAL_TAGS, DentalConst } from '../constants';
import type { DentalDraft } from '../draft';
import { deleteBeneficiary, saveBeneficiary } from '../operations';
import { checkIsColdProposal, numberOf } from '../proposal/proposal';
import type { DentalPerson } from '../records';
import { isClient } from './people';
import { usePeople } from './usePeople';

interface Props extends FlowProps {
  /**
   * The code is the person's place in the proposal. Without one, the form asks for the holder.
   */
  route: FlowProps['route'] & { params?: { codigoTipoBeneficiario?: number } };
}

const { HOLDER } = DENTAL.BENEFICIARY_CODE;

/** Adds a person to the proposal, or changes one. If the plan is a gift, this is a separate step that asks who will use it. */
export default function BeneficiaryFormScreen(props: Props) {
  const quote = useQuote<DentalDraft>(props);
  const { isGift, client } = quote.draft;
  const numeroCotacao = numberOf(quote.draft);
  const { codigoTipoBeneficiario = HOLDER } = props.route.params ?? {};
  const isHolder = codigoTipoBeneficiario === HOLDER;

  const query = usePeople(quote);
  const { holder, dependents = [] } = query.data ?? {};
  // The payer is left out on purpose of this list: the customer can be both payer and holder, and
  // would otherwise block their own CPF.
  const all = holder ? [holder, ...dependents] : dependents;
  // A new dependant arrives with a code that nobody uses yet, so nothing is found and the fields
  // start empty.
  const recorded = all.find((each) => each.codigoTipoBeneficiario === codigoTipoBeneficiario);
  // If the plan wasn't a gift earlier, the proposal still contains the customer as the insured person.
  const known = isGift && isClient(recorded, client) ? undefined : recorded;
  // Compared with the recorded person, not with the known one. Otherwise a customer who is being
  // replaced in a gift would still count as another person on the plan.
  const others = all.filter((each) => each !== recorded);

  /** Always continue with the list of persons, even if the customer came from there. */
  async function change(task: () => Promise<boolean>) {
    // Both a failed task and one that returns false stop here, so the typed values stay on the
    // screen.
    if (await run(task)) await quote.next();
  }

  function save(values: Values) {
    sendAdjustEvent(DENTAL_TAGS.KovSeg_Dental_BTM_DependenteSalvar_V2);
    const kind = { codigoTipoBeneficiario, textoTipoBeneficiario: isHolder ? 'Titular' : 'Dependente' };
    void change(async () => {
      // Checked before each save, since the proposal may have changed state while the form was
      // open.
      if (!(await checkIsColdProposal(numeroCotacao))) return false;
      const person = readPerson(values);
      // The company's number belongs to the person, not to their place on the plan.
      const numeroMci = known?.numeroCpf === person.numeroCpf ? known?.numeroMci : undefined;
      // The order of the spreads matters. The recorded data come first, to keep fields that the
      // form doesn't show, such as the address number. Then the kind and the typed values replace
      // them. numeroMci comes last: correcting a name keeps it, but entering another CPF clears
      // it, even though the recorded data still contain the old one.
      await saveBeneficiary({ numeroCotacao, ...known, ...kind, ...person, numeroMci });
      return true;
    });
  }

  // The button for this appears only for a known dependant. A holder can be replaced, but not
  // removed.
  const remove = () =>
    change(async () => {
      if (known?.numeroMci) await deleteBeneficiary({ numeroCotacao, ...known });
      return true;
    });

  // The save button is missing until the people are loaded. The fields also wait for them, because
  // they read their starting values only once, when they first appear.
  return (
    <QuoteScreen
      quote={quote}
      title={isHolder ? 'Quem é o titular do plano?' : 'Quem é o dependente?'}
      onSubmit={save}
      next={query.data && { label: 'Salvar' }}
    >
      <Loaded query={query}>
        {() => (
          <>
            <PersonFields known={known} takenCpfs={others.map(({ numeroCpf = 0 }) => padTaxNumber(numeroCpf))} />
            {known && !isHolder && <Button label="Remover dependente" kind="transparent" onPress={remove} />}
          </>
        )}
      </Loaded>
    </QuoteScreen>
  );
}

/**
 * The ids are text for the radio buttons, and readPerson turns them back into numbers.
 */
const GENDERS = [
  { id: String(DentalConst.FEMALE_GENDER), label: 'Feminino' },
  { id: String(DentalConst.MALE_GENDER), label: 'Masculino' },
];

interface PersonFieldsProps {
  known?: DentalPerson;
  /** The CPFs already used in this proposal, only digits. */
  takenCpfs: string[];
}

/** Converts the fields' values to the dental company's format. */
const readPerson = ({ name, cpf, birth, gender, mother }: Values) => ({
  textoNome: name.trim(),
  numeroCpf: Number(onlyDigits(cpf)),
  dataNascimento: birth.replaceAll('/', '.'),
  codigoSexo: Number(gender),
  textoNomeMae: mother.trim(),
});

/** The fields for the main insured person or a dependant. */
function PersonFields({ known, takenCpfs }: PersonFieldsProps) {
  // Stored data are turned into what the fields show: '10.05.2015' becomes '10/05/2015', and a CPF
  // gets back the leading zeros that a number can't hold. A missing gender becomes an empty text,
  // so neither option is selected.
  const [person, setPerson] = useState({
    name: known?.textoNome ?? '',
    cpf: known?.numeroCpf ? formatCpf(padTaxNumber(known.numeroCpf)) : '',
    birth: known?.dataNascimento?.replaceAll('.', '/') ?? '',
    gender: String(known?.codigoSexo ?? ''),
    mother: known?.textoNomeMae ?? '',
  });
  const keep = (name: keyof typeof person) => (text: string) => setPerson((former) => ({ ...former, [name]: text }));
  // The name given to each field is also the key that readPerson expects in the submitted values.
  // Renaming one without the other would lose the value.
  const field = (name: keyof typeof person) => ({ name, required: true, value: person[name], onChangeText: keep(name) });
  // Both sides are compared as digits only, so the punctuation in the field doesn't hide a
  // duplicate.
  const problemOfCpf = () => (takenCpfs.includes(onlyDigits(person.cpf)) ? 'Este CPF já está na proposta.' : undefined);
  return (
    <>
      <PersonNameField {...field('name')} label="Nome completo" />
      <TextField {...field('cpf')} label="CPF" type="cpf" customValidation={problemOfCpf} />
      <TextField {...field('birth')} label="Data de nascimento" type="date" customValidation={() => futureError(person.birth)} />
      <RadioButtonGroup
        name="gender"
        label="Sexo"
        required
        options={GENDERS}
        selectedId={person.gender}
        onSelect={keep('gender')}
      />
      <PersonNameField {...field('mother')} label="Nome da mãe" />
    </>
  );
}
