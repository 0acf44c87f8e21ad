/*
 * Asks for gender, schooling and marital status and saves them as one step. Single applicants also
 * have to say whether they live in a stable union. The lists give their choices as text, and the
 * codes are converted when the request is built.
 */
import { flag, isYes } from '@/core/text';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { ListField } from '@/journeys/asking/ListField';
import { withToken } from '../../guided/access';
import { YES_OR_NO } from '../../steps/form/options';
import { useDraft } from '../../steps/form/useDraft';
import { listGenders, listMaritalStatus, listSchooling } from '../../steps/personal/operations';
import { genderOf } from '../../steps/personal/personal-data';
import { CODIGO_SOLTEIRO } from '../journey/constants';
import { completeStep } from '../journey/JourneyNavigator';
import { savePersonalData } from '../journey/operations';
import { StepPage, type StepProps } from '../journey/StepPage';

export default function PersonalData({ navigation }: StepProps) {
  const { draft, chosen } = useDraft({ gender: '', education: '', maritalStatus: '', commonLaw: '' });
  // The draft holds the code as text, so it is converted before the comparison. This decides both
  // whether the extra question is shown and whether its answer counts.
  const isSingle = Number(draft.maritalStatus) === CODIGO_SOLTEIRO;

  // The answer about a stable union stays in the draft when the marital status changes. Checking
  // isSingle again keeps an earlier "yes" from being sent for someone who then chose married.
  const save = () =>
    savePersonalData(
      withToken({
        codigoSexo: genderOf(draft.gender),
        codigoEscolaridade: Number(draft.education),
        codigoEstadoCivil: Number(draft.maritalStatus),
        indicadorUniaoEstavel: flag(isSingle && isYes(draft.commonLaw)),
      }),
    );

  return (
    <StepPage
      navigation={navigation}
      title="Mais algumas informações. "
      label="Avançar"
      onSubmit={() => completeStep(navigation, save)}
    >
      <ListField {...chosen('gender')} label="Gênero" required load={() => listGenders()} />
      <ListField {...chosen('education')} label="Escolaridade" required load={() => listSchooling()} />
      <ListField {...chosen('maritalStatus')} label="Estado civil" required load={() => listMaritalStatus()} />
      {isSingle && <SelectField {...chosen('commonLaw')} label="União estável" required optionsList={YES_OR_NO} />}
    </StepPage>
  );
}
