import { ANY, answerAnyone, openings } from '@/sandbox';
import { findRegistrationType, listSecurityPhones } from './operations';

export const answers = [
  // Only customers without an account log in with their CPF.
  answerAnyone(
    findRegistrationType,
    (visit) => ({ codigoTipoCadastro: openings.earlyRequestOf(visit).known?.mode === 'NC' ? 2 : 1 }),
    {
      fields: { codigoCliente: ANY },
    },
  ),
  answerAnyone(
    listSecurityPhones,
    (visit) => {
      const phone = openings.earlyRequestOf(visit).known?.phone;
      if (!phone) return {};
      // The customer hasn't proved yet who they are, so the bank only tells the last digits.
      const number = { numeroDiscagemDiretaDistancia: '**', numeroTelefone: `*****${phone.slice(-4)}` };
      return { textoListaTelefone: [{ numeroDiscagemDiretaInternacional: 55, ...number }] };
    },
    { fields: { codigoCliente: ANY, numeroProtocoloSolicitacaoConta: ANY } },
  ),
];
