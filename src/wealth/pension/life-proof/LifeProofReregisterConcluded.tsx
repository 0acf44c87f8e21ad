/*
 * Confirms that the proof of life was sent, using the contract and protocol that the password step
 * left in the draft. The protocol is undefined if the order was only found through the list of
 * contracts.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { lifeProofFlow } from './flow';

export default function LifeProofReregisterConcluded(props: FlowProps) {
  const { contract, protocol } = useFlow(lifeProofFlow, props).draft;
  return (
    <ResultScreen
      title="Prova de vida enviada"
      text="Se alguma foto precisar ser refeita, o pedido volta a aparecer em Prova de vida."
      details={[...fact('Para', contract.nomeContratante), ...fact('Protocolo', protocol?.toString())]}
      next={{ label: 'Ver provas de vida' }}
      onClose={() => props.navigation.pop()}
    />
  );
}
