/*
 * Plays the bank's side of the address step in the sandbox. The registering answers write into the
 * file of the opening request, which has one slot for the home address and one for the delivery
 * address, and the temporary and definitive lookups read those slots back. The address lists come
 * instead from what the bank holds for a customer, who is either logged in or the applicant of the
 * request.
 */
import { addressAt, districtsOf, OWNERSHIP } from '@/journeys/address/sandbox';
import { ANY, addressesOf, answerAnyone, type Bank, type OpeningRequest, openings, refuse, type Visit } from '@/sandbox';
import { isLoggedInAs } from '../../core/sandbox';
import { TASKS } from '../../core/tasks';
import {
  type Address,
  executeAddressData,
  executeRegisterAddress,
  findDefinitiveAddress,
  findTemporaryAddress,
  listAddresses,
  listAddressesAndOccurrences,
  listNeighborhoods,
  listOwnershipTypes,
  registerAddress,
  registerKnownAddress,
} from './operations';

const OF_TASK = { numeroProtocoloSolicitacaoConta: ANY, codigoTipoSolicitacaoConta: ANY, codigoTarefaSolicitacaoConta: ANY };
const OF_REQUEST = { fields: { numeroProtocolo: ANY, codigoCliente: ANY } };

/**
 * Repeats the sequence number under the name by which registerKnownAddress searches. If nothing
 * can be read for the customer, the list is empty.
 */
export function addressesOnFile(bank: Bank, mci?: number | string): Required<Address>[] {
  return (bank.readAs(mci, addressesOf) ?? []).map((each) => ({
    ...each,
    codigoSequencialEndereco: each.numeroSequencialEndereco,
  }));
}

/**
 * The customer number in the body counts only if the session is logged in as that customer.
 * Otherwise the opening request decides whose addresses are listed.
 */
function addressesFor(visit: Visit<{ codigoCliente?: number }>) {
  const { bank, body, session } = visit;
  const isLoggedIn = isLoggedInAs(session, body.codigoCliente);
  return addressesOnFile(bank, isLoggedIn ? body.codigoCliente : openings.requestOf(visit).applicant.mci);
}

/**
 * A later registration for the same slot replaces the earlier one. Any task other than the
 * delivery address writes to the home slot.
 */
function keep(request: OpeningRequest, task: number, address: Address) {
  openings.fileOf(request)[task === TASKS.DELIVERY_ADDRESS.code ? 'delivery' : 'home'] = address;
}

export const answers = [
  answerAnyone(listOwnershipTypes, () => ({ listaOcorrencia: OWNERSHIP }), {
    fields: { numeroProtocoloSolicitacaoConta: ANY, numeroTarefaConta: ANY },
  }),
  answerAnyone(listNeighborhoods, ({ body }) => ({
    items: districtsOf(body.codigoMunicipio).map((nomeBairroComplemento) => ({ nomeBairroComplemento })),
  })),
  answerAnyone(registerAddress, (visit) => keep(openings.requestOf(visit), visit.body.codigoTarefaSolicitacaoConta, visit.body), {
    fields: { ...OF_TASK, numeroCep: ANY, codigoMunicipio: ANY, codigoTipoPropriedade: ANY },
  }),
  answerAnyone(
    registerKnownAddress,
    (visit) => {
      const { bank, body } = visit;
      const request = openings.requestOf(visit);
      const known = addressesOnFile(bank, request.applicant.mci);
      // Searches only the applicant's own addresses, so another customer's number ends in a 404
      // and nothing is kept.
      const address = known.find((each) => each.codigoSequencialEndereco === body.codigoSequencialEndereco);
      if (!address) throw refuse(404, 'Endereço não encontrado');
      keep(request, body.codigoTarefaSolicitacaoConta, address);
    },
    { fields: OF_TASK },
  ),
  answerAnyone(listAddresses, (visit) => ({
    listaEnderecos: addressesFor(visit).map((each) => ({
      nrSeqlS: each.codigoSequencialEndereco,
      txLgrS: each.textoLogradouro,
      txCmptS: each.textoComplemento,
      txBaiS: each.textoBairro,
      nrCepS: each.numeroCep,
    })),
  })),
  answerAnyone(
    listAddressesAndOccurrences,
    (visit) => {
      const listaEndereco = addressesFor(visit);
      return { quantidadeEndereco: listaEndereco.length, listaEndereco };
    },
    { fields: { codigoCliente: ANY, codigoOrigemCadastramento: 5015, codigoContexto: 1 } },
  ),
  answerAnyone(
    findTemporaryAddress,
    (visit) => {
      const { home } = openings.fileOf(openings.requestOf(visit));
      // An address chosen from those on file carries a sequence number and isn't temporary, so the
      // answer is then an empty object, as it is without a home address.
      return home && !home.codigoSequencialEndereco ? home : {};
    },
    OF_REQUEST,
  ),
  answerAnyone(
    findDefinitiveAddress,
    (visit) => {
      const { home, delivery } = openings.fileOf(openings.requestOf(visit));
      // The delivery address wins; the home address stands in until there is one.
      return delivery ?? home ?? {};
    },
    OF_REQUEST,
  ),
  answerAnyone(executeAddressData, ({ body }) => {
    const { textoLogradouro: logradouro, codigoMunicipio } = addressAt(body.cep);
    return { consultaCartaoCorrentista: { dadosConsultaEndereco: { logradouro, codigoMunicipio, tiposPropriedade: OWNERSHIP } } };
  }),
  answerAnyone(
    executeRegisterAddress,
    (visit) => {
      const { cep, logradouro, numero, complemento, bairro } = visit.body;
      // Number and complement share one field: 12 and "Apto 3" become "12, Apto 3". The typed
      // values are spread last, so they replace those found by postal code, while the rest of that
      // address stays.
      const typed = { textoLogradouro: logradouro, textoComplemento: `${numero}, ${complemento}`, textoBairro: bairro };
      keep(openings.requestOf(visit), TASKS.DELIVERY_ADDRESS.code, { ...addressAt(cep), ...typed });
      return { indicadorCadastro: 'S' };
    },
    { fields: { tipoPropriedade: ANY, codigoMunicipio: ANY } },
  ),
];
