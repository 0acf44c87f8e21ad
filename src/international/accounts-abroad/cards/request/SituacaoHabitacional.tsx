/*
 * Asks for the customer's housing situation, with the choices loaded from the bank. The answer
 * decides which of the two housing steps comes next.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useRotulos } from '../../frame/store';
import { getListaSituacaoHabitacional } from '../operations';
import { ChoiceStep } from './ChoiceStep';
import { requestFlow } from './flow';

export default function SituacaoHabitacional(props: FlowProps) {
  const { situacaoHabitacional } = useRotulos();
  // The list has string keys but the draft holds a number, which `ownsHome` compares with 1. So
  // "1" is parsed when chosen, and turned back into a string to mark the choice.
  const { draft, next } = useFlow(requestFlow, props);
  return (
    <ChoiceStep
      question={situacaoHabitacional}
      list={getListaSituacaoHabitacional}
      chosen={draft.codigoEstadoHabitacao?.toString()}
      onNext={(key) => void next({ codigoEstadoHabitacao: Number.parseInt(key, 10) })}
      onClose={() => props.navigation.navigate('Home')}
    />
  );
}
