/*
 * Tells whether the advance has been paid out or still waits for another user's signature, using
 * the draft that the custody flow has filled. The amount comes from the simulation that was
 * signed, while the status and the contract number come from the bank's answer.
 */
import { isYes } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { headOf } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { companyMoneyText } from '../shared/companyMoney';
import { convertNumberOperation } from '../shared/format';
import { advanceOf, custodyFlow } from './flow';

export default function CustodySuccessScreen(props: FlowProps) {
  const { navigation } = props;
  const { buyer, simulationInfo, contract } = useFlow(custodyFlow, props).draft;
  // Only a clear yes counts as waiting. Otherwise companyMoneyText gets the flag itself and
  // chooses the text. While a signature is pending the contract number may be missing, so it is
  // formatted only if present.
  const isWaiting = isYes(contract?.indicadorAssinaturaPendente);
  return (
    <ResultScreen
      kind={isWaiting ? 'waiting' : undefined}
      title={isWaiting ? 'Falta uma assinatura' : 'Ordem antecipada'}
      amount={simulationInfo && headOf(advanceOf(simulationInfo)).amount}
      text={
        isWaiting
          ? (contract?.mensagemCliente ??
            'Outra pessoa da empresa precisa assinar em “Pendências”. O dinheiro entra depois disso.')
          : companyMoneyText(contract?.indicadorAssinaturaPendente)
      }
      details={[
        ...fact('Comprador', buyer.nomeParticipanteComprador),
        ...fact('Contrato', contract?.numeroContrato && convertNumberOperation(contract.numeroContrato)),
      ]}
      next={{ label: 'Ir para o início', onPress: goHome }}
      other={{ label: 'Ver outras ordens' }}
      onClose={() => navigation.pop()}
    />
  );
}
