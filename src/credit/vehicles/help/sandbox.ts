import { ANY, answer, MANAGER } from '@/sandbox';
import { findManager, findManagerAsBefore, getSacInformation } from './operations';

const manager = { nome: MANAGER.name, telefone: MANAGER.phone };
const ofCustomer = { fields: { codigoCliente: ANY } };

export const answers = [
  answer(getSacInformation, () => ({
    whatsAppAttendance: '(61) 4004-0001',
    careForPeopleDisabilities: '0800 404 0088',
    kovRelationshipCenter: '0800 404 0001',
    sacKov: '0800 404 0722',
    ombudsmanKov: '0800 404 5678',
  })),
  answer(findManager, () => manager, ofCustomer),
  answer(findManagerAsBefore, () => ({ list: [manager] }), ofCustomer),
];
