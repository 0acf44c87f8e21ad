/*
 * Shows how the signing ended, with the same state next to each product of the draft. The outcome
 * comes from `awaitsSignature`, which the signature screen sets when it finishes the flow.
 */
import { useAnswer } from '@/core/query';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { closeContractCentral, contractFlow } from '../journey';
import { contractionFeedback } from '../operations';
import { PRODUCTS } from '../products';

export default function ContractResult(props: FlowProps) {
  const { products, awaitsSignature } = useFlow(contractFlow, props).draft;
  // The contract has been signed, even if this request fails.
  const feedback = useAnswer(contractionFeedback);
  // There are three cases: true means that another signature is missing, false that the contract
  // is complete, and undefined that the check after signing gave no answer. The last must be told
  // apart from false, or the screen would promise a finished contract. The bank's message appears
  // only in the complete case.
  const { state, text } =
    awaitsSignature === undefined
      ? { state: 'Assinado', text: 'Pode faltar a assinatura de outro representante da empresa.' }
      : awaitsSignature
        ? { state: 'Pendente', text: 'Outro representante da empresa precisa assinar com a própria chave.' }
        : { state: 'Contratado', text: feedback.data?.mensagem };
  return (
    <ResultScreen
      kind={awaitsSignature ? 'waiting' : 'done'}
      title={awaitsSignature ? 'Falta a segunda assinatura' : 'Contrato assinado'}
      text={text}
      details={products.map((product) => ({ label: PRODUCTS[product].name, value: state }))}
      next={{ label: 'Ver meus convênios', onPress: () => props.navigation.navigate('ContractCentral') }}
      onClose={closeContractCentral}
    />
  );
}
