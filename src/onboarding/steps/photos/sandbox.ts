/*
 * Plays the bank for the three photo operations. The lookup of a registered identity document and
 * the upload both work on the opening that `openings` finds for the visit, so a stored picture
 * belongs to that opening, while the types of address proof are a fixed list numbered from 1. The
 * field lists name what a request carries, with `ANY` where the value doesn't matter.
 */
import { ANY, answerAnyone, openings, refuse } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { DOCUMENT_TYPES } from '../personal/sandbox';
import { consultDocuments, geTypesOfAddressProof, sendDocument } from './operations';

export const answers = [
  answerAnyone(
    consultDocuments,
    (visit) => ({
      codigoTipoDocumento:
        openings.fileOf(openings.requestOf(visit)).basic.codigoTipoDocumentoIdentificacao ??
        DOCUMENT_TYPES[0].codigoTipoDocumento,
    }),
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
      // Refusing comes before storing, so an empty upload leaves a picture that was sent earlier
      // untouched.
      if (!textoBase64FrenteArquivo) throw refuse(422, 'O arquivo chegou vazio');
      const isProof = codigoTarefaSolicitacao === TASKS.SELFIE.code;
      const request = isProof ? openings.anyRequestOf(visit) : openings.requestOf(visit);
      // Pictures are kept per task and, within it, per document type: sending the same type again
      // replaces the earlier picture, while another type is stored beside it.
      openings.filesOf(request, codigoTarefaSolicitacao).set(codigoTipoDocumento, textoBase64FrenteArquivo);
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
