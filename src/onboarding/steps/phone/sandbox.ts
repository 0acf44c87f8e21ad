/*
 * Plays the bank for the phone and email steps in the sandbox, pairing operations with handlers
 * that read or change the opening request. The state they share is the request's file: sending a
 * code or registering a phone claims a number there and withdraws any earlier release. A correct
 * code, or the simulated tap on a link, then releases the claimed number and copies it to the
 * applicant. The app learns of this by asking `findActivation`, so a claim has to come before a
 * release can mean anything.
 */
import { ANY, answerAnyone, checkCode, type OpeningRequest, openings, provingPhonesOf, refuse, sendCode } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import {
  attachDevice,
  attachPhoneToProtocol,
  findActivation,
  findHolderPhone,
  findRepresentativeData,
  listCellphones,
  listDevicePhones,
  listHardware,
  registerEmail,
  registerPhone,
  releaseCode,
  resendSmsCode,
  saveWhatsappOptIn,
  sendActivationLink,
  sendSmsCode,
  validateSmsCode,
} from './operations';

type Asking = Parameters<typeof openings.requestOf>[0];

/** Only phones on file prove who a customer is. Until then, the app only knows their last digits. */
function claim(visit: Asking, typed: string): OpeningRequest {
  const request = openings.earlyRequestOf(visit);
  const { known } = request;
  // For a known customer, only the last four digits are compared, because the app may hold nothing
  // but the hidden form. For example, 21912345678 is told as 21000005678, and sending that back
  // still finds the full number by 5678. Anybody else claims exactly what was typed.
  const claimedPhone = known ? provingPhonesOf(visit.bank.clock, known).find((phone) => phone.endsWith(typed.slice(-4))) : typed;
  if (!claimedPhone) {
    throw refuse(422, 'Este celular não está no seu cadastro', {
      providencia: 'Escolha outro, ou cadastre o seu em uma agência.',
    });
  }
  // Claiming resets the release even if the number is the same, so a confirmation never carries
  // over to a later claim.
  Object.assign(openings.fileOf(request), { claimedPhone, isPhoneReleased: false });
  return request;
}

/**
 * Sending and checking a code must use the same text, or the check would look for a code with
 * another purpose. It depends on the CPF alone, not on the phone.
 */
export const purposeOf = ({ applicant }: OpeningRequest) => `the application of ${applicant.cpf}`;

/**
 * The claim is evaluated first, so a number that is refused throws before any code is sent.
 */
const sendCodeTo = (visit: Asking, typed: string) => sendCode(visit.bank, purposeOf(claim(visit, typed)));

/**
 * Marks the claimed number as confirmed and makes it the applicant's phone. If nothing was
 * claimed, the applicant keeps the phone they had.
 */
function release(request: OpeningRequest) {
  const file = openings.fileOf(request);
  file.isPhoneReleased = true;
  request.applicant.phone = file.claimedPhone ?? request.applicant.phone;
}

/** Nobody can tap a link in the sandbox, so this happens automatically after a moment. */
const LINK_TAPPED_AFTER_MS = 5000;

/** Older apps only read digits, so zeros hide the others. */
const hideMost = (phone: string) => `${phone.slice(0, 2)}00000${phone.slice(-4)}`;

/**
 * Known customers get the phones that can prove who they are, others the one they gave, or an
 * empty list. Numbers are told in full only once the request counts as identified.
 */
function phonesOf(visit: Asking) {
  const request = openings.earlyRequestOf(visit);
  const { known, applicant } = request;
  const phones = known ? provingPhonesOf(visit.bank.clock, known) : applicant.phone ? [applicant.phone] : [];
  return {
    telefones: phones.map((phone) => ({ numeroCelular: openings.isIdentified(request) ? phone : hideMost(phone) })),
  };
}

const OF_TASK = { numeroProtocoloSolicitacaoConta: ANY, numeroTarefaSolicitacaoConta: ANY };

export const answers = [
  answerAnyone(sendSmsCode, (visit) => sendCodeTo(visit, visit.body.numeroDDDCelular + visit.body.numeroCelular), {
    fields: {
      ...OF_TASK,
      codigoCliente: ANY,
      tipoEquipamento: ANY,
      codigoTipoSolicitacaoConta: ANY,
      numeroCpfSecretariaReceitaFederal: ANY,
    },
  }),
  answerAnyone(resendSmsCode, (visit) => sendCodeTo(visit, visit.body.codigoDdd + visit.body.numeroTelefone), {
    fields: { codigoTipoEquipamento: ANY, codigoDdd: ANY, numeroTelefone: ANY },
  }),
  answerAnyone(
    validateSmsCode,
    (visit) => {
      const request = openings.earlyRequestOf(visit);
      // Must come before the release: when the check throws, the line below isn't reached and the
      // phone stays unconfirmed.
      checkCode(visit.bank, purposeOf(request), visit.body.codigoLiberacao);
      release(request);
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
      // The address is stored whichever task sends it, but only the email task itself is finished
      // by it.
      if (visit.body.numeroTarefaAberturaConta === TASKS.EMAIL.code) openings.finishTask(request, TASKS.EMAIL.code);
    },
    { fields: { codigoTipoSolicitacaoConta: ANY, numeroCpfSRF: ANY, numeroTarefaAberturaConta: ANY, codigoCliente: ANY } },
  ),
  answerAnyone(listCellphones, phonesOf, { fields: { numeroProtocoloSolicitacaoConta: ANY } }),
  answerAnyone(listDevicePhones, phonesOf, { fields: { codigoTipoEquipamento: 14, codigoTipoSolicitacaoConta: 1 } }),
  answerAnyone(listHardware, phonesOf, { fields: { codigoTipoEquipamento: 14, mci: ANY, codigoMciPj: ANY } }),
  answerAnyone(
    attachDevice,
    (visit) => void Object.assign(openings.fileOf(openings.earlyRequestOf(visit)), { isAttached: true }),
    { fields: { tipoEquipamento: ANY } },
  ),
  ...[registerPhone, attachPhoneToProtocol].map((register) =>
    answerAnyone(
      register,
      (visit) => {
        const { numeroDiscagemDiretaDistanciaCelula: ddd, numeroCelula, numeroTarefaSolicitacaoConta: task } = visit.body;
        // The two ways of registering share this handler. A representative's number goes straight
        // to the applicant, while any other goes through `claim`, which can refuse it and requires
        // a new confirmation.
        const request = openings.requestOf(visit);
        // A representative's number is only used for calls, so it doesn't need to be confirmed.
        if (task === TASKS.REPRESENTATIVE_CONTACT.code) request.applicant.phone = ddd + numeroCelula;
        else claim(visit, ddd + numeroCelula);
      },
      { fields: { ...OF_TASK, numeroDiscagemDiretaDistanciaCelula: ANY, numeroCelula: ANY } },
    ),
  ),
  answerAnyone(findHolderPhone, (visit) => {
    const request = openings.requestOf(visit);
    // A number claimed in this request takes precedence over the one on file, so the answer
    // follows a correction at once.
    const phone = openings.fileOf(request).claimedPhone ?? request.known?.phone ?? '';
    // The first two digits are the area code: 21912345678 becomes 21 and 912345678, both as
    // numbers rather than text.
    const number = { numeroDiscagemDiretaDistancia: Number(phone.slice(0, 2)), numeroTelefone: Number(phone.slice(2)) };
    return { listaOcorrencia: [{ numeroSequencialTitularidade: 1, ...number }] };
  }),
  answerAnyone(releaseCode, (visit) => void openings.requestOf(visit), {
    fields: {
      codigoInterface: ANY,
      codigoProtocolo: ANY,
      codigoTipoEquipamentoAnterior: ANY,
      codigoTipoEquipamentoAtual: ANY,
      codigoTipoPessoa: ANY,
    },
  }),
  answerAnyone(
    sendActivationLink,
    (visit) => {
      const { clock } = visit.bank;
      const request = openings.requestOf(visit);
      const file = openings.fileOf(request);
      // Copied now because `claim` changes the file in place. If the link goes out for one number
      // and another is claimed two seconds later, the comparison after five seconds fails and the
      // new number isn't released by the old link.
      const { claimedPhone } = file;
      clock.at(new Date(clock.now().getTime() + LINK_TAPPED_AFTER_MS), () => {
        // The applicant may have corrected the number since.
        if (file.claimedPhone === claimedPhone) release(request);
      });
    },
    {
      fields: {
        codigoTitular: 0,
        codigoFornecedorTelecomunicacao: 0,
        codigoCanal: ANY,
        codigoTipoEquipamento: ANY,
        numeroDiscagemDiretaInternacional: ANY,
      },
    },
  ),
  answerAnyone(findActivation, (visit) => ({
    indicadorAtivacao: openings.isPhoneReleased(openings.requestOf(visit)) ? ('S' as const) : ('N' as const),
  })),
  answerAnyone(findRepresentativeData, (visit) => {
    // What the applicant gave in this request comes before the data on file. If there is no phone
    // in either place, both parts of the number stay undefined.
    const { applicant, known } = openings.requestOf(visit);
    const phone = applicant.phone ?? known?.phone;
    return {
      numeroDiscagemDiretaDistanciaCliente: phone?.slice(0, 2),
      numeroTelefoneCliente: phone?.slice(2),
      textoEmailCliente: applicant.email ?? known?.email,
    };
  }),
];
