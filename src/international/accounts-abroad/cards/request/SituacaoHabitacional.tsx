import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useRotulos } from '../../frame/store';
import { getListaSituacaoHabitacional } from '../operations';
import { ChoiceStep } from './ChoiceStep';
import { requestFlow } from './flow';

export default function SituacaoHabitacional(props: FlowProps) {
  const { situacaoHabitacional } = useRotulos();
  const { draft, next } = useFlow(requestFlow, props);
  return (
    <ChoiceStep
      title={situacaoHabitacional}
      list={getListaSituacaoHabitacional}
      chosen={draft.codigoEstadoHabitacao?.toString()}
      // The cost depends on the type of housing, so it is reset.
      onNext={(key) => void next({ codigoEstadoHabitacao: Number.parseInt(key, 10), valorHabitacao: undefined })}
      onClose={() => props.navigation.navigate('Home')}
    />
  );
}
