/*
 * Collects the Portuguese texts of the simulation: titles, button labels, and the messages for
 * missing or invalid input. Most are constants; those that name a limit are functions that put the
 * limit into the sentence. The tests use many of them as expected values.
 */
import { countOf } from '@/core/text';
export const SIMULATION = 'Simulação de crédito rural';

export const FINANCING_OBJECT_SCENE_TITLE = 'O que você quer financiar?';
export const STATE_OF_FINANCING_OBJECT_SCENE_TITLE = 'Como está e quanto custa?';
export const LOCATION_OF_FINANCING_OBJECT_SCENE_TITLE = 'Onde fica o que você quer financiar?';
export const CHOOSE_CREDIT_LINE_CONDITIONS_SCENE_TITLE = 'Como você quer pagar?';
/**
 * The tests look for this title and for "Continuar" as literal text, so a new wording has to be
 * changed there too.
 */
export const CONFIRM_INFORMATIONS_SCENE_TITLE = 'Confirme suas informações';
export const CONFIRM_INFORMATIONS_SCENE_SUBTITLE = 'O banco usa o telefone para falar com você sobre este pedido.';

export const PROCEED_BUTTON_LABEL = 'Continuar';
export const OK_BUTTON_LABEL = 'OK';
export const NEW_SIMULATION_BUTTON_LABEL = 'Fazer nova simulação';
export const GO_TO_HOME_SCREEN_BUTTON_LABEL = 'Voltar ao início';

export const NOT_SELECTED_CREDIT_DESTINATION_INFO_SHEET_TITLE = 'Escolha para que você quer o crédito';
export const NOT_SELECTED_FINANCIABLE_ENTERPRISE_INFO_SHEET_TITLE = 'Escolha o empreendimento que você quer financiar';
export const NOT_SELECTED_SPECIE_GUARANTEE_INFO_SHEET_TITLE = 'Escolha a garantia que você oferece';

/** "R$ 999.999.999,99" */
export const MAX_LENGTH_CHARACTERS_FORM_ITEM_MONEY_TYPE = 17;
export const INVALID_CURRECY_VALUE_INPUT_IN_FORM_ITEM = 'O valor digitado é alto demais. Digite um valor menor.';
/**
 * An entry equal to the price is refused as well, because nothing would be left to finance.
 */
export const NOT_VALID_CHOSEN_VALUES_INFO_SHEET_TITLE = 'A entrada deve ser menor que o valor do que você quer financiar';
/**
 * `most` is already formatted, for example "R$ 600,00".
 */
export const FINANCED_AMOUNT_MAY_NOT_BE_GREATER_THAN_MAXIMUM_ALLOWED = (most: string) =>
  `Esta linha financia até ${most}. Aumente o valor da entrada.`;
/**
 * `isSingle` means that one number alone is allowed. Then `least` is named and `most` is ignored:
 * 12 and 12 speak of 12 instalments, while 2 and 4 give "Escolha de 2 a 4 parcelas".
 */
export const ONLY_SPECIFIC_NUMBERS_OF_INSTALLMENTS_ALLOWED = (isSingle: boolean, least: number, most: number) =>
  isSingle ? `Nesta condição, o pagamento é em ${countOf(least, 'parcela')}` : `Escolha de ${least} a ${most} parcelas`;
/**
 * Works like the function above, but for the day of the month: false, 5 and 20 give "Escolha um
 * vencimento entre os dias 5 e 20".
 */
export const ONLY_SPECIFIC_BASE_DAYS_ALLOWED = (isSingle: boolean, least: number, most: number) =>
  isSingle ? `Nesta condição, as parcelas vencem no dia ${least}` : `Escolha um vencimento entre os dias ${least} e ${most}`;
export const CHOOSE_PAYMENT_PERIODICITY_INFO_SHEET_TITLE = 'Escolha de quanto em quanto tempo você quer pagar';
export const CHOOSE_AN_OPTION_LABEL = 'Escolha uma opção';
export const AMOUNT_FINANCED_LABEL = 'Valor financiado';
export const NOT_DEFINED_ERROR = 'Não foi possível continuar';

export const PHONE_NOT_INFORMED_INFO_SHEET_TITLE = 'Informe um telefone com DDD para o banco falar com você';
/**
 * Belongs to the answer "S" in `indicadorSolicitacaoEmAndamento`, when the bank has ignored the
 * new request.
 */
export const CREDIT_REQUEST_IN_PROGRESS_INFO_SHEET_TITLE = 'Você já tem um pedido de crédito em andamento';
export const CREDIT_REQUEST_IN_PROGRESS_INFO_SHEET_TEXT =
  'Acompanhe em Custeio agropecuário. Quando o banco terminar a análise, você pode fazer outro pedido.';
