/*
 * Answers the help requests with sample data, sending the manager bare from one service and in a
 * list from the other, so that the reader meets both shapes.
 */
import { defaultPhones } from '@/journeys/help/help-phones';
import { ANY, answer, MANAGER } from '@/sandbox';
import { findManager, findManagerAsBefore, getSacInformation } from './operations';

const manager = { nome: MANAGER.name, telefone: MANAGER.phone };
/**
 * Taken by position, so reordering `defaultPhones` would put numbers under the wrong channels.
 */
const [centre, inclusive, ombudsman] = defaultPhones;
const ofCustomer = { fields: { codigoCliente: ANY } };

export const answers = [
  answer(getSacInformation, () => ({
    whatsAppAttendance: '(61) 4004-0001',
    careForPeopleDisabilities: inclusive.phoneNumber,
    kovRelationshipCenter: centre.phoneNumber,
    sacKov: '0800 404 0722',
    ombudsmanKov: ombudsman.phoneNumber,
  })),
  answer(findManager, () => manager, ofCustomer),
  answer(findManagerAsBefore, () => ({ list: [manager] }), ofCustomer),
];
