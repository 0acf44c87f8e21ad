/*
 * Plays the bank for the personal steps, with fixed lists and a file per request. A save checks
 * the sent fields, merges them into the request's file and updates the applicant; the next read
 * lays that file over what is known from earlier requests. Codes of marital statuses are positions
 * in their list counted from 1, and reading and saving both rely on that, so reordering the list
 * changes what stored codes mean.
 */
import { addresses } from '@/journeys/address/sandbox';
import { ANY, ageOn, answerAnyone, type Bank, type OpeningRequest, openings, refuse } from '@/sandbox';
import { listed } from '../form/sandbox';
import {
  type BasicData,
  findAdditionalDomain,
  findBasicData,
  listCities,
  listCourses,
  listDocuments,
  listGenders,
  listMaritalStatus,
  listSchooling,
  listUfs,
  saveBasicData,
} from './operations';

const MINAS =
  'Araxá,Barbacena,Belo Horizonte,Betim,Contagem,Diamantina,Ipatinga,Jacutinga,Juiz de Fora,Mariana,Ouro Preto,Poços de Caldas,Uberaba,Uberlândia'.split(
    ',',
  );
/**
 * A city's position counts: without a code among the addresses it gets its place plus one, so
 * Santos is 3. Such codes repeat from state to state and only mean something together with
 * `siglaUf`. A state that isn't here gets an empty list of cities.
 */
const STATES = [
  { siglaUf: 'BA', nomeUf: 'Bahia', cities: ['Feira de Santana', 'Ilhéus', 'Salvador'] },
  { siglaUf: 'DF', nomeUf: 'Distrito Federal', cities: ['Brasília'] },
  { siglaUf: 'GO', nomeUf: 'Goiás', cities: ['Anápolis', 'Goiânia', 'Rio Verde'] },
  { siglaUf: 'MG', nomeUf: 'Minas Gerais', cities: MINAS },
  { siglaUf: 'RJ', nomeUf: 'Rio de Janeiro', cities: ['Niterói', 'Petrópolis', 'Rio de Janeiro'] },
  { siglaUf: 'SP', nomeUf: 'São Paulo', cities: ['Campinas', 'Ribeirão Preto', 'Santos', 'São Paulo'] },
];
/**
 * The code is the position plus one, so "Casado(a)" is 2. The form recognises a marriage by a
 * label that starts with "Casad", so that label can't be reworded freely.
 */
export const MARITAL = ['Solteiro(a)', 'Casado(a)', 'Divorciado(a)', 'Viúvo(a)'];
const SCHOOLING = ['Ensino fundamental', 'Ensino médio', 'Superior em andamento', 'Superior completo', 'Pós-graduação'];
const COURSES = ['Administração', 'Direito', 'Enfermagem', 'Engenharia', 'Pedagogia', 'Outro'];
const REGIMES = ['Comunhão parcial', 'Comunhão universal', 'Separação de bens'];

/**
 * The first tip depends on the document, the other two are the same for each type. The icons
 * number them 1 to 3.
 */
const documentType = (codigoTipoDocumento: number, textoTipoDocumento: string, firstTip: string) => ({
  codigoTipoDocumento,
  textoTipoDocumento,
  tituloOrientacoes: 'Dicas para uma boa foto',
  documentosOrientacoes: [firstTip, 'Apoie o documento em uma superfície lisa', 'Evite reflexos e sombras'].map(
    (textoOrientacao, place) => ({ icone: place + 1, textoOrientacao }),
  ),
});
/**
 * Saving accepts only these codes as the type of an identity document. Unlike the other lists,
 * they are written out and don't depend on the order.
 */
export const DOCUMENT_TYPES = [
  documentType(11, 'Carteira de identidade (RG)', 'A frente é o lado que tem a sua foto'),
  documentType(12, 'Carteira de motorista (CNH)', 'Dobre a carteira: a frente tem a sua foto'),
  documentType(15, 'Carteira de trabalho', 'A frente é a página com a foto; o verso, a dos seus dados'),
  documentType(16, 'Passaporte', 'A frente é a página com a foto; o verso, a da assinatura'),
  documentType(19, 'Registro de estrangeiro', 'A frente é o lado que tem a sua foto'),
];

/** The city's code in the addresses, so that a postal code can be searched by city. */
const countyCode = (name: string) =>
  addresses.find(({ textoMunicipioEndereco }) => textoMunicipioEndereco === name)?.codigoMunicipio;

/** Customers don't have to repeat what the bank knows. It's only disclosed after they have proved their identity. */
function registeredData(bank: Bank, request: OpeningRequest): BasicData {
  // Someone who isn't a customer yet, or hasn't been identified, gets an empty object, which adds
  // nothing when it is spread into the answer.
  const { known } = request;
  if (!known || !openings.isIdentified(request)) return {};
  // Customer and CPF must both match, so a request by another applicant isn't used. Of several
  // matches, the last in the list counts.
  const former = openings
    .requestsOf(bank)
    .findLast(({ customer, applicant }) => customer === known && applicant.cpf === request.applicant.cpf);
  const { birthDate, mother } = openings.userOf(request) ?? {};
  // A missing or unknown status gives -1 and is left undefined. "Casado(a)" is at index 1 and
  // becomes code 2.
  const status = MARITAL.indexOf(known.registration.maritalStatus ?? '');
  return {
    ...(former && openings.fileOf(former).basic),
    dataNascimento: birthDate,
    nomeMae: mother,
    codigoEstadoCivil: status < 0 ? undefined : status + 1,
  };
}

export const answers = [
  answerAnyone(
    findBasicData,
    (visit) => {
      const request = openings.requestOf(visit);
      // Later spreads win: what was saved in this request replaces what the bank knew, which
      // replaces the 0 for "no document".
      const own = { numeroDocumentoIdentificacao: 0, ...registeredData(visit.bank, request), ...openings.fileOf(request).basic };
      // Until a date of birth has been saved or disclosed, the one given for the applicant is
      // used.
      return { ...own, dataNascimento: own.dataNascimento ?? request.applicant.birthDate };
    },
    { fields: { numeroCpfSecretariaReceitaFederal: ANY, numeroProtocoloSolicitacaoConta: ANY } },
  ),
  answerAnyone(saveBasicData, (visit) => {
    const request = openings.requestOf(visit);
    // Both checks come before the first write, so a refused save leaves the file and the applicant
    // as they were. A field that wasn't sent isn't checked, because each step saves only its own
    // part.
    const { dataNascimento, codigoEstadoCivil, codigoTipoDocumentoIdentificacao: kind } = visit.body.dados;
    if (kind && !DOCUMENT_TYPES.some(({ codigoTipoDocumento }) => codigoTipoDocumento === kind))
      throw refuse(422, 'Tipo de documento inválido');
    // Applicants who are exactly 18 pass.
    if (dataNascimento && ageOn(visit.bank.clock.now(), dataNascimento) < 18) {
      throw refuse(422, 'Este produto é para maiores de 18 anos. Confira a data de nascimento, ou peça a Conta Brotal.');
    }
    const file = openings.fileOf(request);
    // Merges instead of replacing, so saving the document keeps the personal data from the step
    // before.
    Object.assign(file.basic, visit.body.dados);
    // Turns the code back into its name: 2 reads index 1, "Casado(a)".
    if (codigoEstadoCivil) file.maritalStatus = MARITAL[codigoEstadoCivil - 1];
    request.applicant.birthDate = dataNascimento ?? request.applicant.birthDate;
  }),
  answerAnyone(listDocuments, () => ({ items: DOCUMENT_TYPES })),
  answerAnyone(listUfs, () => ({ items: STATES.map(({ siglaUf, nomeUf }) => ({ siglaUf, nomeUf })) })),
  answerAnyone(listCities, ({ body }) => ({
    items: (STATES.find(({ siglaUf }) => siglaUf === body.siglaUf)?.cities ?? []).map((nmMun, place) => ({
      cdMun: countyCode(nmMun) ?? place + 1,
      nmMun,
    })),
  })),
  answerAnyone(listGenders, () => ({ listaSexos: listed('codigoSexo', 'nomeSexo', ['Feminino', 'Masculino']) })),
  answerAnyone(listSchooling, () => ({
    quantidadeRegistro: SCHOOLING.length,
    listaEscolaridade: listed('codigoEscolaridade', 'nomeEscolaridade', SCHOOLING),
  })),
  answerAnyone(listMaritalStatus, () => ({
    quantidadeEstadoCivil: MARITAL.length,
    listaEstadoCivil: listed('codigoEstadoCivil', 'textoEstadoCivil', MARITAL),
  })),
  answerAnyone(listCourses, () => ({ listaCurso: listed('codigoCurso', 'textoDescricaoCurso', COURSES) })),
  answerAnyone(
    findAdditionalDomain,
    () => ({
      listaEstadoCivil: listed('codigoEstadoCivil', 'nomeEstadoCivil', MARITAL),
      listaRegimeBem: listed('codigoRegimeBem', 'nomeRegimeBem', REGIMES),
    }),
    { fields: { numeroTarefaSolicitacao: ANY } },
  ),
];
