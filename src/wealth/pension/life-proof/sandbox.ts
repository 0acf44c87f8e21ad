/*
 * Plays the institutions that ask for proofs of life. Each customer has a record with the pending
 * contracts and the changes they have sent. Sending a proof checks the pictures, stores the
 * changes and removes the contract, so the list and the data requested afterwards show the new
 * state.
 */
import { ANY, answer, type Customer, mainAddressOf, refuse, type User } from '@/sandbox';
import { refusal } from '../shared/sandbox';
import { type Contract, listContracts, reregistrationDataRequest, sendReregister } from './operations';

/**
 * The numbers derive from the first argument: 2 gives the contract 8802 of the institution 302.
 */
const contractOf = (number: number, nomeContratante: string, textoModo?: Contract['textoModo']): Contract => ({
  nomeContratante,
  codigoContratante: 300 + number,
  numeroContratoRecadastramento: 8800 + number,
  numeroIdentificadorServidor: 52_114,
  numeroSequencialRecadastramentoServidor: 1,
  textoModo,
});

/**
 * Created on first use and then kept, so later requests see what earlier ones changed. Newcomers
 * have nothing pending.
 */
const servantOf = ({ records, mainHolder: { name }, isNewcomer }: Customer) =>
  records('pension servant', () => ({
    pending:
      name.startsWith('Marina') && !isNewcomer
        ? [contractOf(1, 'Instituto de Previdência de Vale Verde'), contractOf(2, 'Prefeitura de Serra Azul', 'selfie-only')]
        : [],
    /** What the customer has told the institutions, where it differs from the bank's data. */
    changes: {},
  }));

/**
 * The stored changes are spread last, because they must win over the bank's own data.
 */
function dataOf(customer: Customer, user: User) {
  const {
    mainHolder,
    email,
    registration: { maritalStatus },
  } = customer;
  const home = mainAddressOf(customer);
  return {
    nomeServidor: mainHolder.name,
    nomeMae: user.mother ?? '',
    dataNascimento: user.birthDate?.replaceAll('.', '/') ?? '',
    codigoDocumentoIdentificadorServidor: '2.345.678',
    textoEnderecoEmail: email,
    textoLogradouroEnderecoServidor: home?.textoLogradouro ?? '',
    textoComplementarEnderecoServidor: home?.textoComplemento ?? '',
    textoEstadoCivil: maritalStatus ?? '',
    ...servantOf(customer).changes,
  };
}

/**
 * A contract that has already been sent is gone from the list, so sending it again ends here with
 * a 404.
 */
function pendingOf(customer: Customer, number: number): Contract {
  const contract = servantOf(customer).pending.find((each) => each.numeroContratoRecadastramento === number);
  if (!contract) throw refuse(404, 'Recadastramento não encontrado');
  return contract;
}

/**
 * These members come with both requests, but no answer here depends on their values.
 */
const fields = {
  nomeContratante: ANY,
  numeroContratante: ANY,
  numeroIdentificadorServidor: ANY,
  numeroSequencialRecadastramentoServidor: ANY,
};

export const answers = [
  answer(listContracts, ({ customer }) => ({ listaContrato: servantOf(customer).pending })),
  answer(reregistrationDataRequest, ({ customer, user }) => dataOf(customer, user), { fields }),
  answer(
    sendReregister,
    ({ body, customer }) => {
      const servant = servantOf(customer);
      const contract = pendingOf(customer, body.numeroContratoRecadastramento);
      // The checks mirror capturesOf: without a mode both pictures are required. They come before
      // any change, so a refused proof leaves the contract pending and the data as it was.
      if (!body.imagemSelfie && contract.textoModo !== 'document-only') return refusal('Envie a selfie.');
      if (!body.imagemDocumento && contract.textoModo !== 'selfie-only') return refusal('Envie a foto do documento.');
      Object.assign(servant.changes, body.dadosAlterados);
      // Comparing by identity works because pendingOf returned an object from this very list.
      servant.pending = servant.pending.filter((each) => each !== contract);
      // For the contract 8801 the protocol is 5508801.
      return { numeroProtocolo: 5_500_000 + contract.numeroContratoRecadastramento };
    },
    { fields },
  ),
];
