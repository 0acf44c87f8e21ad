/*
 * Turns what the form holds into the request bodies for booking and for changing a call. Both go
 * through phonesOf, which drops numbers without an area code and ranks the rest; each builder then
 * puts the area code into the field its own request uses.
 */
import { withDots } from '@/core/date';
import { splitPhone } from '@/core/text';

export interface CallValues {
  /** "DD/MM/YYYY" */
  date: string;
  /** Including area codes. The second one can be empty. */
  phones: string[];
}

/**
 * Filtering comes before numbering, so types and priorities have no gaps: if the first number is
 * dropped, the second gets type 1 and priority 1, not 3 and 2.
 */
const phonesOf = ({ phones }: CallValues) =>
  phones
    .map((phone) => splitPhone(phone))
    .filter(({ ddd }) => ddd)
    .map(({ ddd, phoneNumber }, place) => ({
      ddd: Number(ddd),
      codigoTipoTelefone: place ? 3 : 1,
      codigoPrioridadeTelefone: place + 1,
      numeroTelefoneAgenda: Number(phoneNumber),
    }));

export function newAppointment(values: CallValues) {
  const listaTelefone = phonesOf(values).map(({ ddd, ...phone }, place) => ({
    ...phone,
    numeroSequencialTelefone: place + 1,
    numeroDiscagemDiretaDistanciaTelefoneAgenda: ddd,
  }));
  // The count is that of the filtered list, not of the phones entered.
  return { dataAgendaContatoSeguro: withDots(values.date), quantidadeTelefone: listaTelefone.length, listaTelefone };
}

/** The misspelling "Cotato" is the insurer's. */
export function changedAppointment(codigoAgendaContatoSeguro: number, values: CallValues) {
  const telefones = phonesOf(values).map(({ ddd, ...phone }) => ({
    ...phone,
    textoTipoTelefone: '',
    numeroDddTelefoneAgenda: ddd,
  }));
  return {
    codigoAgendaContatoSeguro,
    codigoMotivoEstadoAgenda: 580,
    dataAgendaCotatoSeguro: withDots(values.date),
    horaInicioAtendimento: '09:00:00',
    horaFimAtendimento: '21:00:00',
    textoCotatoAgendaSeguro: '',
    quantidadeTelefone: telefones.length,
    telefones,
  };
}
