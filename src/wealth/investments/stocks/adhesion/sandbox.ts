/*
 * Answers the adhesion requests in the sandbox. Both answers work out the notification from the
 * customer's current profile, so the adhesion can be checked against what the customer was shown.
 * The adhesion itself is a flag on the customer's record, which one answer sets and the other
 * reads.
 */
import { flag } from '@/core/text';
import { ANY, answer, type Bank, type Customer, refuse } from '@/sandbox';
import { highestRiskOf } from '../../profile/risk';
import { profileOf, toleranceOf } from '../../profile/sandbox';
import { adhesionOf, COMPANIES } from '../shared/sandbox';
import { getAdhesion, putAdhesion } from './operations';

function notificationOf(customer: Customer, bank: Bank) {
  const profile = profileOf(customer, bank);
  // The order matters: a profile that isn't current gives 7 before its risk is looked at. Then a
  // highest risk below that of the first company gives 5, and an equal or higher one gives 1.
  const [codigoTipoNotificacao, tituloMensagemNotificacao, textoMensagemNotificacao] =
    profile.textoEstadoQuestionarioCliente !== 'VIGENTE'
      ? [7, 'Você não informou seu perfil', 'Sem ele, não podemos dizer se ações combinam com você.']
      : highestRiskOf(profile) < COMPANIES[0].product.risk
        ? [
            5,
            'Ações estão fora do seu perfil',
            'O risco é maior do que o indicado para você. Para aderir, declare que sabe disso.',
          ]
        : [1, 'Ações combinam com o seu perfil', 'Mesmo assim, invista só o que não fará falta no curto prazo.'];
  return { codigoTipoNotificacao, tituloMensagemNotificacao, textoMensagemNotificacao };
}

export const answers = [
  answer(getAdhesion, ({ customer, bank }) => ({
    indicadorAdesao: flag(adhesionOf(customer).hasAdhered),
    notificacao: notificationOf(customer, bank),
  })),
  answer(
    putAdhesion,
    ({ body, customer, bank }) => {
      toleranceOf(customer, bank);
      // If the profile changed after the summary was loaded, for example from type 1 to 5, the
      // customer would adhere without having seen the matching declaration. The adhesion must
      // start again.
      if (body.codigoTipoNotificacao !== notificationOf(customer, bank).codigoTipoNotificacao) {
        throw refuse(422, 'Seu perfil mudou', { providencia: 'Comece a adesão de novo.' });
      }
      adhesionOf(customer).hasAdhered = true;
      return { indicadorAdesao: 'S' };
    },
    { fields: { codigoEstrategia: ANY, codigoPerfilInvestidor: ANY } },
  ),
];
