import { AddressFields, type AddressValues } from '@/journeys/address/AddressFields';
import { postalCodeError } from '@/journeys/address/postal-code';
import { ListField } from '@/journeys/asking/ListField';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';
import { addressOf, valuesOf } from './addresses';
import { type Address, listOwnershipTypes, registerAddress } from './operations';
import { applicantPlaces } from './places';

interface Params {
  titleCep?: string;
  titleAddress?: string;
  /** The initial address. It is ignored if `reaproveitarEndereco` is false. */
  dadosEnderecoSelecionado?: Address;
  reaproveitarEndereco?: boolean;
  /** A postcode from the search page. */
  cepFormatado?: string;
}

/** The form for a new address, used by several tasks. */
export default function CepEntry(props: TaskProps<Params>) {
  const task = useTask(props);
  const {
    titleCep = 'Onde você mora?',
    titleAddress,
    dadosEnderecoSelecionado,
    reaproveitarEndereco = true,
    cepFormatado,
  } = task.params;
  const reused = reaproveitarEndereco && dadosEnderecoSelecionado;
  const numeroProtocoloSolicitacaoConta = task.client.protocol;

  const register = (values: AddressValues, ownership: string) =>
    task.save(registerAddress, {
      numeroProtocoloSolicitacaoConta,
      codigoTipoSolicitacaoConta: task.variant.requestType,
      codigoTarefaSolicitacaoConta: task.jobCode,
      ...addressOf(values),
      codigoTipoPropriedade: Number(ownership) || undefined,
    });

  return (
    <FormStep task={task} title={titleCep} onSubmit={(values) => register(values as unknown as AddressValues, values.imovel)}>
      <AddressFields
        key={cepFormatado}
        explainsRefusal
        check={postalCodeError}
        lists={applicantPlaces}
        initial={reused && !cepFormatado ? valuesOf(reused) : { cep: cepFormatado }}
        heading={titleAddress}
      >
        <ListField
          name="imovel"
          label="Tipo de imóvel"
          required
          mayBeEmpty
          load={() => listOwnershipTypes({ numeroProtocoloSolicitacaoConta, numeroTarefaConta: task.jobCode })}
        />
      </AddressFields>
    </FormStep>
  );
}
