/*
 * Asks for the customer's employment situation, with the choices loaded from the bank. The chosen
 * key goes into the draft as it is, in the same call that moves on to the next step.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useRotulos } from '../../frame/store';
import { getListaSituacaoEmprego } from '../operations';
import { ChoiceStep } from './ChoiceStep';
import { requestFlow } from './flow';

export default function SituacaoEmprego(props: FlowProps) {
  const { situacaoEmprego } = useRotulos();
  const { draft, next } = useFlow(requestFlow, props);
  return (
    <ChoiceStep
      question={situacaoEmprego}
      list={getListaSituacaoEmprego}
      chosen={draft.codigoSituacaoEmprego}
      onNext={(codigoSituacaoEmprego) => void next({ codigoSituacaoEmprego })}
      onClose={() => props.navigation.navigate('Home')}
    />
  );
}
