import { SMS_CODE } from '@/base/device/sandbox';
import { ANY, answerAnyone, type OpeningRequest, openings, refuse } from '@/sandbox';
import { registerEmail, resendSmsCode, saveWhatsappOptIn, sendSmsCode, validateSmsCode } from './operations';

function claim(request: OpeningRequest, claimedPhone: string) {
  Object.assign(openings.fileOf(request), { claimedPhone, isPhoneReleased: false });
}

function release(request: OpeningRequest) {
  const file = openings.fileOf(request);
  file.isPhoneReleased = true;
  request.applicant.phone = file.claimedPhone ?? request.applicant.phone;
}

const OF_TASK = { numeroProtocoloSolicitacaoConta: ANY, numeroTarefaSolicitacaoConta: ANY };

export const answers = [
  answerAnyone(sendSmsCode, (visit) => claim(openings.requestOf(visit), visit.body.numeroDDDCelular + visit.body.numeroCelular), {
    fields: {
      ...OF_TASK,
      codigoCliente: ANY,
      tipoEquipamento: ANY,
      codigoTipoSolicitacaoConta: ANY,
      numeroCpfSecretariaReceitaFederal: ANY,
    },
  }),
  answerAnyone(resendSmsCode, (visit) => claim(openings.requestOf(visit), visit.body.codigoDdd + visit.body.numeroTelefone), {
    fields: { codigoTipoEquipamento: ANY, codigoDdd: ANY, numeroTelefone: ANY },
  }),
  answerAnyone(
    validateSmsCode,
    (visit) => {
      if (visit.body.codigoLiberacao !== SMS_CODE) throw refuse(403, 'Código incorreto');
      release(openings.requestOf(visit));
    },
    { fields: { codigoTipoEquipamento: ANY, titularidade: 0 } },
  ),
  answerAnyone(saveWhatsappOptIn, (visit) => {
    openings.fileOf(openings.requestOf(visit)).whatsapp = visit.body.ddd + visit.body.cellPhone;
  }),
  answerAnyone(
    registerEmail,
    (visit) => {
      const request = openings.requestOf(visit);
      request.applicant.email = visit.body.textoEmail;
    },
    { fields: { codigoTipoSolicitacaoConta: ANY, numeroCpfSRF: ANY, numeroTarefaAberturaConta: ANY, codigoCliente: ANY } },
  ),
];
