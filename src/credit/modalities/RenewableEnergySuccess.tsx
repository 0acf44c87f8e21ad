/*
 * Shows the success page shared with other contracting, adding an invitation to Open Banking and
 * passing the flow's props on.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import LendingSuccess from '../contracting/LendingSuccess';

const invitation = {
  title: 'Compartilhe seus dados conosco e obtenha todas as vantagens do Open Banking.',
  failure: 'Erro ao navegar para o fluxo do Open Banking.',
};

export default function RenewableEnergySuccess(props: FlowProps) {
  return <LendingSuccess {...props} invitation={invitation} />;
}
