import { ANY, answerAnyone, openings } from '@/sandbox';
import { findRegistrationType, listSecurityPhones } from './operations';

export const answers = [
  // Only customers without an account log in with their CPF.
  answerAnyone(
    findRegistrationType,
    (visit) => ({ codigoTipoCadastro: openings.requestOf(visit).known?.mode === 'NC' ? 2 : 1 }),
    {
      fields: { codigoCliente: ANY },
    },
  ),
  answerAnyone(
    listSecurityPhones,
    (visit) => {
      const phone = openings.requestOf(visit).known?.phone;
      if (!phone) return {};
      const number = { numeroDiscagemDiretaDistancia: Number(phone.slice(0, 2)), numeroTelefone: Number(phone.slice(2)) };
      return { textoListaTelefone: [{ numeroDiscagemDiretaInternacional: 55, ...number }] };
    },
    { fields: { codigoCliente: ANY, numeroProtocoloSolicitacaoConta: ANY } },
  ),
];
