import { useAnswer } from '@/core/query';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useConta, useIdCliente } from '../../frame/store';
import { beginTransfer } from '../beginTransfer';
import { ofTemplate, transferFlow } from '../flow';
import { kindOf, kindOfTransfer } from '../kinds';
import { getBeneficiarios, getListaBeneficiarios } from '../operations';
import { BeneficiaryList } from './BeneficiaryList';

/** Within a transfer, lists the beneficiaries that match its type. From the menu, lists all of them, and starts a transfer. */
export default function ListaBeneficiariosCadastrados(props: FlowProps) {
  return props.route.params?.flow ? <OfTransfer {...props} /> : <All {...props} />;
}

function OfTransfer(props: FlowProps) {
  const { draft, goTo } = useFlow(transferFlow, props);
  const { codigoTipoTransferencia, tipoTransferencia } = draft;
  return (
    <BeneficiaryList
      query={useAnswer(getListaBeneficiarios, { tipoTransferencia })}
      // Transfers to the bank in Brazil and to other banks abroad have the same type code, so filter them here.
      belongs={(beneficiario) => kindOfTransfer({ codigoTipoTransferencia, beneficiario }) === kindOf(draft)}
      onChoose={(beneficiario) => goTo('TransferenciaEUABeneficiario', { beneficiario })}
    />
  );
}

function All({ navigation }: FlowProps) {
  const conta = useConta();
  return (
    <BeneficiaryList
      query={useAnswer(getBeneficiarios, { chave: useIdCliente() })}
      onChoose={({ codigoTipoTransferencia, moedaTransferencia, ...beneficiario }) =>
        beginTransfer(conta, navigation, ofTemplate({ codigoTipoTransferencia, moedaTransferencia, beneficiario }, conta))
      }
    />
  );
}
