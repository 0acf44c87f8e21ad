import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { useResource } from '../../frame/resources';
import { useConta, useIdCliente } from '../../frame/store';
import { beginTransfer } from '../beginTransfer';
import { ofTemplate, transferFlow } from '../flow';
import { kindOf, kindOfTransfer } from '../kinds';
import { getBeneficiarios, getListaBeneficiarios } from '../operations';
import { BeneficiaryList } from './BeneficiaryList';

/** In a transfer it offers the beneficiaries of its kind. From the menu it offers them all, and begins a transfer. */
export default function ListaBeneficiariosCadastrados(props: FlowProps) {
  return props.route.params?.flow ? <OfTransfer {...props} /> : <All {...props} />;
}

function OfTransfer(props: FlowProps) {
  const { draft, goTo } = useFlow(transferFlow, props);
  const { codigoTipoTransferencia, tipoTransferencia } = draft;
  return (
    <BeneficiaryList
      query={useResource(getListaBeneficiarios, { tipoTransferencia })}
      // The bank in Brazil and all others abroad share one type.
      belongs={(beneficiario) => kindOfTransfer({ codigoTipoTransferencia, beneficiario }) === kindOf(draft)}
      onChoose={(beneficiario) => goTo('TransferenciaEUABeneficiario', { beneficiario })}
    />
  );
}

function All({ navigation }: FlowProps) {
  const conta = useConta();
  return (
    <BeneficiaryList
      query={useResource(getBeneficiarios, { chave: useIdCliente() })}
      onChoose={({ codigoTipoTransferencia, moedaTransferencia, ...beneficiario }) =>
        beginTransfer(conta, navigation, ofTemplate({ codigoTipoTransferencia, moedaTransferencia, beneficiario }))
      }
    />
  );
}
