import { ANY, answerAnyone, openings, refuse } from '@/sandbox';
import { consultDocuments, geTypesOfAddressProof, listDocuments, sendDocument } from './operations';

const documentType = (codigoTipoDocumento: number, textoTipoDocumento: string, firstTip: string) => ({
  codigoTipoDocumento,
  textoTipoDocumento,
  tituloOrientacoes: 'Dicas para uma boa foto',
  documentosOrientacoes: [firstTip, 'Apoie o documento em uma superfície lisa', 'Evite reflexos e sombras'].map(
    (textoOrientacao, place) => ({ icone: place + 1, textoOrientacao }),
  ),
});

const TYPES = [
  documentType(1, 'Carteira de identidade (RG)', 'A frente é o lado que tem a sua foto'),
  documentType(2, 'Carteira de motorista (CNH)', 'Dobre a carteira: a frente tem a sua foto'),
  documentType(3, 'Carteira de trabalho', 'A frente é a página com a foto; o verso, a dos seus dados'),
  documentType(4, 'Passaporte', 'A frente é a página com a foto; o verso, a da assinatura'),
  documentType(5, 'Registro de estrangeiro', 'A frente é o lado que tem a sua foto'),
];

export const answers = [
  answerAnyone(listDocuments, () => ({ items: TYPES })),
  answerAnyone(
    consultDocuments,
    (visit) => ({ codigoTipoDocumento: openings.fileOf(openings.requestOf(visit)).basic.codigoTipoDocumentoIdentificacao ?? 1 }),
    {
      fields: { codigoClienteOperador: ANY, codigoCliente: ANY, codigoClienteRelacionado: ANY, codigoOrigemCadastramento: 5021 },
    },
  ),
  answerAnyone(geTypesOfAddressProof, () => ({
    listaOcorrencia: ['Conta de luz', 'Conta de água', 'Conta de telefone', 'Contrato de aluguel'].map((text, place) => ({
      codigoTipoComprovante: place + 1,
      textoTipoComprovante: text,
    })),
  })),
  answerAnyone(
    sendDocument,
    (visit) => {
      const { codigoTarefaSolicitacao, codigoTipoDocumento, textoBase64FrenteArquivo } = visit.body;
      if (!textoBase64FrenteArquivo) throw refuse(422, 'O arquivo chegou vazio');
      openings.filesOf(openings.requestOf(visit), codigoTarefaSolicitacao).set(codigoTipoDocumento, textoBase64FrenteArquivo);
    },
    {
      fields: {
        codigoTipoSolicitacao: ANY,
        codigoTarefaSolicitacao: ANY,
        codigoCliente: ANY,
        codigoClienteExecutante: ANY,
        numeroProtocoloVinculador: ANY,
        nomeExtensao: ANY,
        indicadorEnvioDossie: 'S',
      },
    },
  ),
];
