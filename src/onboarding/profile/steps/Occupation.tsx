/*
 * Asks for the applicant's profession, its nature and the monthly income, and saves them together.
 * Some professions imply their nature. For the others a second list appears, loaded for the chosen
 * profession.
 */
import { useState } from 'react';
import { MoneyField } from '@/design-system/components/field/MoneyField';
import { ListField } from '@/journeys/asking/ListField';
import { withToken } from '../../guided/access';
import { useDraft } from '../../steps/form/useDraft';
import { impliedNature } from '../../steps/occupation/occupation';
import { listNatures, listProfessions } from '../../steps/occupation/operations';
import { completeStep } from '../journey/JourneyNavigator';
import { saveProfession } from '../journey/operations';
import { StepPage, type StepProps } from '../journey/StepPage';

/**
 * The bank's codes are sent as text of at least three digits: "7" becomes "007", while "123" stays
 * as it is.
 */
const threeDigits = (code: string) => code.padStart(3, '0');

export default function Occupation({ navigation }: StepProps) {
  // Selecting a profession also replaces the nature, with the implied one or with none. A nature
  // picked for an earlier profession therefore can't be sent with the new one.
  const { draft, change, chosen } = useDraft({ professionType: '', professionNatureType: '' });
  // The income is kept as a number outside the draft of text codes, and is sent as 0 if it isn't
  // filled in.
  const [valorRenda, setIncome] = useState(0);
  const { professionType, professionNatureType } = draft;

  function save() {
    const codes = { codigoOcupacao: threeDigits(professionType), codigoNaturezaOcupacao: threeDigits(professionNatureType) };
    return saveProfession(withToken({ ...codes, valorRenda }));
  }

  return (
    <StepPage
      navigation={navigation}
      title="Qual a sua profissão?"
      label="Avançar"
      onSubmit={() => completeStep(navigation, save)}
    >
      <ListField
        {...chosen('professionType')}
        label="Ocupação/Profissão"
        required
        load={() => listProfessions()}
        onSelect={(id) => change({ professionType: id, professionNatureType: impliedNature(id) })}
      />
      {professionType !== '' && !impliedNature(professionType) && (
        <ListField
          {...chosen('professionNatureType')}
          label="Natureza da Ocupação"
          required
          of={professionType}
          load={() => listNatures({ codigoOcupacao: Number(professionType) })}
        />
      )}
      <MoneyField name="salary" label="Renda mensal" value={valorRenda} onChange={({ value }) => setIncome(value)} />
    </StepPage>
  );
}
