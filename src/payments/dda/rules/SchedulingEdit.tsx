import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Details } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import type { SchedulingRule } from './operations';
import { ruleFacts } from './rule';
import { dropRule, keepRule } from './signRule';

/** `isChanged` means that the rule was changed in the form but not yet saved. */
type Props = ScreenProps<{ schedulingDetail: SchedulingRule; isChanged?: boolean }>;

export default function SchedulingEdit({ navigation, route }: Props) {
  const { schedulingDetail, isChanged } = route.params;
  const edit = { label: 'Alterar', onPress: () => navigation.navigate('SchedulingForm', { schedulingDetail }) };
  const [main, other] = isChanged
    ? [{ label: 'Salvar alterações', onPress: () => void keepRule(schedulingDetail, navigation) }, edit]
    : [edit, { label: 'Excluir', onPress: () => void dropRule(schedulingDetail, navigation) }];
  return (
    <ScreenContainer
      header="Agendamento automático"
      footer={
        <>
          <Button key={main.label} {...main} />
          <Button key={other.label} {...other} kind="transparent" />
        </>
      }
    >
      {isChanged && <Note>As alterações valem depois que você salvar.</Note>}
      <Details details={ruleFacts(schedulingDetail)} />
    </ScreenContainer>
  );
}
