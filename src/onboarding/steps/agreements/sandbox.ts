/*
 * Plays the bank's side of the agreements in the sandbox. Listing the documents also notes on the
 * request which types have to come back signed, so the list must be asked for before the
 * signature. PDFs are drawn on demand from the applicant's data, and a young customer's images are
 * filed under the request that their number encodes. The links to terms lead to a path that is
 * answered here as well.
 */
import { DateUtil } from '@/core/date';
import {
  ANY,
  type Answer,
  answerAnyone,
  type Bank,
  drawPdf,
  drawTextPdf,
  HOSTS,
  type OpeningRequest,
  openings,
  refuse,
} from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { type Agreement, fetchDocumentPdf, listAgreements, listTermLinks, listYouthTerms, sendImage } from './operations';

const CONTRACTS: Agreement[] = [
  { codigoTipoDocumento: 61, nomeTipoDocumento: 'Proposta e contrato', indicadorEnvioImagem: 'S' },
  { codigoTipoDocumento: 62, nomeTipoDocumento: 'Declaração de dados e renda', indicadorEnvioImagem: 'S' },
  { codigoTipoDocumento: 63, nomeTipoDocumento: 'Cláusulas gerais', indicadorEnvioImagem: 'N' },
];

const SIGNATURE_TERM: Agreement = {
  codigoTipoDocumento: 64,
  nomeTipoDocumento: 'Termo de assinatura eletrônica',
  termoAssinaturaEletronica: {
    titulo: 'Assinatura eletrônica',
    subtitulo: 'Sua senha vale como sua assinatura',
    items: [
      'Reconheço como meus os documentos que eu confirmar com a senha de 6 dígitos.',
      'A senha é pessoal, e não vou contá-la a ninguém.',
    ],
  },
};

/**
 * The position in this array is the "numero" in a term's link, by which the last answer finds the
 * title again.
 */
const LINKS = ['Tabela de tarifas', 'Política de privacidade'];
const LINKED = '/qor-vip/api/v1/abertura-conta/termo';

/**
 * The text depends on title, applicant, product and the bank's clock, so documents with different
 * titles have different contents.
 */
function draw(title: string, { applicant, product }: OpeningRequest, bank: Bank) {
  const facts = [
    { label: 'Nome', value: applicant.name },
    { label: 'CPF', value: applicant.cpf },
    { label: 'Produto', value: product.name },
  ];
  const text = 'Declaro que os dados informados são verdadeiros e que aceito as condições do produto.';
  return drawPdf({ title, blocks: [{ facts }, { text }], issuedAt: bank.clock.now() });
}

/**
 * Only the types marked "S" are awaited, here 61 and 62. The general clauses and the signature
 * term are just for reading.
 */
const SIGNED = CONTRACTS.filter(({ indicadorEnvioImagem }) => indicadorEnvioImagem === 'S');

/**
 * Listing again sets the same types again, so a repeated request does no harm to this list.
 */
function expectSigned(request: OpeningRequest) {
  openings.signatureOf(request).awaited = SIGNED.map(({ codigoTipoDocumento }) => codigoTipoDocumento);
  return request;
}

/** A young customer's term is sent with the request's protocol number followed by the type of document. */
const TYPES = 100;

export const answers: Answer[] = [
  answerAnyone(
    listAgreements,
    (visit) => {
      expectSigned(openings.requestOf(visit));
      return [...CONTRACTS, SIGNATURE_TERM];
    },
    { fields: { numeroProtocoloSolicitacao: ANY, codigoTarefa: ANY } },
  ),
  answerAnyone(fetchDocumentPdf, async (visit) => {
    const contract = CONTRACTS.find(({ codigoTipoDocumento }) => codigoTipoDocumento === visit.body.codigoTipoDocumento);
    if (!contract) throw refuse(404, 'Documento não encontrado');
    return { formBase64: await draw(contract.nomeTipoDocumento, openings.requestOf(visit), visit.bank) };
  }),
  answerAnyone(
    listYouthTerms,
    (visit) => {
      const { codigoTarefa, codigoCliente } = visit.body;
      // Either the task or the customer number identifies the young customer's request, depending
      // on the app's bundle; without both it is refused.
      if (!codigoTarefa && !codigoCliente) throw refuse(400, 'Requisição inválida: falta a tarefa ou o cliente');
      const request = expectSigned(openings.requestOf(visit));
      // These terms carry their PDFs, so the app needn't fetch them one by one. For protocol 1234
      // and type 61 the linked number is 1234 * 100 + 61 = 123461. This works only while the types
      // stay below 100.
      const terms = SIGNED.map(async (term) => ({
        ...term,
        textoBase64FrenteArquivo: await draw(term.nomeTipoDocumento, request, visit.bank),
        numeroProtocoloVinculado: request.protocol * TYPES + term.codigoTipoDocumento,
      }));
      return Promise.all(terms);
    },
    { fields: { numeroProtocoloSolicitacao: ANY } },
  ),
  answerAnyone(
    sendImage,
    ({ bank, session, body: { numeroProtocoloFilho = 0, textoBase64FrenteArquivo } }) => {
      // Undoes that sum: 123461 / 100 rounded down is protocol 1234, and the remainder 61 is the
      // type under which the image is filed.
      const request = openings.requestOf({ bank, session, body: { numeroProtocolo: Math.floor(numeroProtocoloFilho / TYPES) } });
      openings.filesOf(request, TASKS.YOUTH_AGREEMENTS.code).set(numeroProtocoloFilho % TYPES, textoBase64FrenteArquivo);
    },
    { fields: { numeroProtocoloFilho: ANY, textoBase64FrenteArquivo: ANY } },
  ),
  answerAnyone(listTermLinks, ({ bank }) => {
    // The validity runs from the start of last year to the end of next year by the bank's clock.
    // In 2030 that is 01.01.2029 to 31.12.2031, so the links don't expire as time passes.
    const year = Number(DateUtil.format(bank.clock.now(), 'YYYY'));
    return LINKS.map((nomeTipoDocumento, place) => ({
      nomeTipoDocumento,
      codigoTipoDocumento: 70 + place,
      textoLinkContrato: `https://${HOSTS.DRAXEL_SERVER}${LINKED}?numero=${place}`,
      dataInicioValidade: `01.01.${year - 1}`,
      dataFimValidade: `31.12.${year + 1}`,
    }));
  }),
  {
    operation: { method: 'GET', path: LINKED },
    forAnyone: true,
    // The number arrives as text from the link. One without a title still gives a PDF, headed
    // "Termo".
    give: ({ body }) => drawTextPdf(LINKS[Number(body.numero)] ?? 'Termo', ['Documento de exemplo do banco de testes.']),
  },
];
