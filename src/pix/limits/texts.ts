/**
 * Holds the Portuguese wording for changing limits, including the notice that sendLimits shows
 * before a raise, whose two numbered steps are one string split by a blank line.
 */
export const PixLimitsTexts = {
  leadBottomSheet: 'SOBRE AUMENTO DE LIMITES',
  titleBottomSheet: 'Você precisará confirmar o aumento em outro canal.',
  descriptionBottomSheet:
    '1. Após solicitar o aumento do limite, confirme no Caixa eletrônico Kov ou internet banking.\n\n' +
    '2. O aumento de limite estará disponível 24h após a confirmação da personalização em outro canal. ' +
    'Em caso de redução de limite, a personalização será feita automaticamente.',
  primaryButtonTitleBottomSheet: 'OK, ENTENDI',
  pendingConfimation: 'Confirmação pendente',
  newLimit: 'Novo limite',
  night: 'Noturno',
};
