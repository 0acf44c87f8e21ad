/*
 * Asks for a complete address and registers it for the current task. `AddressFields` does the work
 * on postcode, street and places, with lists that this form supplies, and a further field asks for
 * the kind of property. On submission `addressOf` turns the values into the bank's fields, and
 * `task.save` sends them together with the numbers of the request and the task. The form starts
 * from a postcode that was searched for, from an address to be corrected, or empty.
 */
import { AddressFields, type AddressValues } from '@/journeys/address/AddressFields';
import { postalCodeError } from '@/journeys/address/postal-code';
import { ListField } from '@/journeys/asking/ListField';
import type { ChoiceList } from '@/journeys/dependent-choices/useDependentChoices';
import { type TaskProps, useTask } from '../../core/useTask';
import { FormStep } from '../form/FormStep';
import { listCities, listUfs } from '../personal/operations';
import { addressOf, valuesOf } from './addresses';
import { type Address, listNeighborhoods, listOwnershipTypes, registerAddress } from './operations';

/** State, city and district for applicants. They aren't logged in, so the lists come from the services for opening accounts. */
const applicantPlaces: ChoiceList[] = [
  { name: 'uf', label: 'Estado', load: () => listUfs() },
  { name: 'cidade', label: 'Município', load: (siglaUf) => listCities({ siglaUf }) },
  { name: 'bairro', label: 'Bairro', mayBeEmpty: true, load: (_, city) => listNeighborhoods({ codigoMunicipio: Number(city) }) },
];

/**
 * All of these are optional, since the form is opened by navigation as well as rendered directly
 * by `AddressList`.
 */
interface Params {
  titleCep?: string;
  titleAddress?: string;
  /** The initial address. It is ignored if `reaproveitarEndereco` is false. */
  dadosEnderecoSelecionado?: Address;
  /**
   * Counts as true if it is missing, so an address that is passed on is used unless a task forbids
   * it.
   */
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
  // Undefined without an address and false if reuse is forbidden. Both lead to a form without the
  // old address.
  const reused = reaproveitarEndereco && dadosEnderecoSelecionado;
  const numeroProtocoloSolicitacaoConta = task.client.protocol;

  // The kind of property comes as text. If the bank offers none, it is empty, `Number` gives 0 or
  // NaN, and the field is sent as undefined.
  const register = (values: AddressValues, ownership: string) =>
    task.save(registerAddress, {
      numeroProtocoloSolicitacaoConta,
      codigoTipoSolicitacaoConta: task.variant.requestType,
      codigoTarefaSolicitacaoConta: task.jobCode,
      ...addressOf(values),
      codigoTipoPropriedade: Number(ownership) || undefined,
    });

  // A postcode from the search goes before the address to be corrected, whose street would no
  // longer fit it. The `key` makes React build the fields anew when that postcode changes.
  // Otherwise fields that are already mounted would keep what they were first given.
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
