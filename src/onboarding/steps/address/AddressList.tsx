/*
 * Offers addresses that the bank already has, and saves the chosen one for the current task. The
 * task's `source` picks an entry of `SOURCES`, which supplies the title and the way to load the
 * list, unless the list came with the task. `LoadedStep` waits for the answer and then shows
 * either `Choice` or, for an empty list, `CepEntry` in the same place. From `Choice` the customer
 * can save an address, correct it or go to a form for another one.
 */
import type { ComponentProps } from 'react';
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import type { OpeningClient } from '../../core/client';
import { ParameterConstants } from '../../core/codes';
import { type OpeningTask, type TaskProps, useTask } from '../../core/useTask';
import { FormStep, LoadedStep } from '../form/FormStep';
import { findValidAddresses, useAddressChoice } from './addresses';
import CepEntry from './CepEntry';
import { type Address, findDefinitiveAddress, listAddresses, registerKnownAddress } from './operations';

/**
 * What differs between the tasks that use this screen. `load` gives an empty list, not an error,
 * if the bank has no address.
 */
interface Source {
  title: string;
  load(client: Pick<OpeningClient, 'protocol' | 'mci'>): Promise<Address[]>;
  /** Titles for the form with a new address. */
  titles?: { titleCep: string; titleAddress: string };
}

/**
 * `registered` and `valid` ask the same question but load from different services. `delivery` is
 * about the request's own address and has its own titles for the form.
 */
const SOURCES = {
  registered: { title: 'Onde você mora?', load: ({ mci }) => listAddresses({ codigoCliente: mci }) },
  valid: { title: 'Onde você mora?', load: ({ mci }) => findValidAddresses(mci) },
  delivery: {
    title: 'Onde você quer receber o cartão?',
    async load({ protocol, mci }) {
      // The answer is an empty object if there is no address, so the street tells whether one was
      // found. Without this check the list would offer a blank entry.
      const address = await findDefinitiveAddress({ numeroProtocolo: protocol, codigoCliente: mci });
      return address.textoLogradouro ? [address as Address] : [];
    },
    titles: { titleCep: 'Qual o CEP para entrega\ndo cartão?', titleAddress: 'Complete o endereço\npara entrega do cartão' },
  },
} satisfies Record<string, Source>;

const loadAddresses = ({ name, client }: { name: keyof typeof SOURCES; client: Pick<OpeningClient, 'protocol' | 'mci'> }) =>
  SOURCES[name].load(client);

/** `endereco` contains the addresses to choose from, if they have already been loaded. */
type Props = TaskProps<{ endereco?: { items?: Address[] } }, { source?: keyof typeof SOURCES }>;

/** The addresses that the bank already has. If there are none, the form for a new address opens instead. */
export default function AddressList(props: Props) {
  const task = useTask(props);
  // A task without a `source` uses the registered addresses.
  const { source: name = 'registered' } = task.property;
  const source: Source = SOURCES[name];
  const { endereco } = task.params;
  const { protocol, mci } = task.client;
  // With `endereco` there is nothing to load, so the question is null.
  const loaded = useAnswer(loadAddresses, endereco ? null : { name, client: { protocol, mci } });
  // A given `endereco` without `items` counts as an empty list and leads to the form.
  const query = endereco ? { ...loaded, data: endereco.items ?? [] } : loaded;

  const enterAddress = () => task.navigate('CepEntry', source.titles);
  // Just the delivery of a card without an account has a service of its own for a new address. The
  // product code is made a number first, so '5' and 5 would compare alike.
  const isCardAlone =
    name === 'delivery' && Number(task.client.productCode) === ParameterConstants.CLIENT_CREDIT_CARD_PRODUCT_CODE;
  // For a card alone the new address is saved by `CardAddressForm`, which comes back here. In the
  // other cases `CepEntry` saves it and finishes the task itself.
  const newAddress = {
    label: 'Usar outro endereço',
    onPress: isCardAlone ? () => task.navigate('CardAddressForm', source.titles) : enterAddress,
  };

  // `CepEntry` is rendered here with this screen's route instead of being navigated to. `property`
  // is cleared because it configures this list, and the titles of the source are spread last so
  // that they win.
  return (
    // `CardAddressForm` returns to this screen, so it only helps if the addresses can be shown here.
    <LoadedStep task={task} query={query} instead={{ label: 'Digitar o endereço', onPress: enterAddress }}>
      {(addresses) =>
        addresses.length > 0 ? (
          <Choice task={task} source={source} addresses={addresses} newAddress={newAddress} />
        ) : (
          <CepEntry
            navigation={props.navigation}
            route={{ ...props.route, params: { ...task.params, property: undefined, ...source.titles } }}
          />
        )
      }
    </LoadedStep>
  );
}

interface ChoiceProps {
  task: OpeningTask;
  source: Source;
  addresses: Address[];
  newAddress: ComponentProps<typeof FormStep>['other'];
}

function Choice({ task, source, addresses, newAddress }: ChoiceProps) {
  const { address, group } = useAddressChoice(addresses);
  // Compares the object itself, so `source` must be passed on from `SOURCES` without being copied.
  const isDelivery = source === SOURCES.delivery;
  // Opens the form filled in with the chosen address.
  const editAddress = () => task.navigate('CepEntry', { dadosEnderecoSelecionado: address });

  function submit() {
    // The address offered is already the one on the request, so there is nothing to save.
    if (isDelivery) return task.complete();
    // Addresses that aren't in the customer's record yet need to be completed first.
    const codigoSequencialEndereco = address?.codigoSequencialEndereco;
    // A missing number and 0 both mean that the address isn't in the record. An address with
    // number 2 is registered by that number alone, while one with 0 goes to the form.
    if (!codigoSequencialEndereco) return editAddress();
    return task.save(registerKnownAddress, {
      numeroProtocoloSolicitacaoConta: task.client.protocol,
      codigoTipoSolicitacaoConta: ParameterConstants.ONBOARDING_CODE,
      codigoTarefaSolicitacaoConta: task.jobCode,
      codigoSequencialEndereco,
    });
  }

  return (
    <FormStep task={task} title={source.title} onSubmit={submit} other={newAddress}>
      <RadioButtonGroup name="address" required accessibilityLabel="Endereços" {...group} />
      {address && !isDelivery && <Button label="Corrigir este endereço" kind="transparent" size="small" onPress={editAddress} />}
    </FormStep>
  );
}
