/** The bank's warning for customers who haven't joined. */
export const NOT_A_MEMBER = 'CLIENTE NAO E PAGADOR ELETRONICO';
/**
 * Serves as a key of `BILL_SERVICE_WARNING_LIST`, next to NOT_A_MEMBER, where it leads to the text
 * 'Nenhum boleto neste período'. A Map compares text keys exactly, so this must stay as it is, in
 * capitals and without accents: a lookup with 'Nenhuma obrigação encontrada' would give undefined.
 * It is a value to compare with, whereas the wording for customers is the other half of the pair
 * and can be changed freely. A further message needs its own constant and its own pair in that
 * Map.
 */
export const NO_BILLS = 'NENHUMA OBRIGACAO ENCONTRADA';

/** Common texts, texts for the rules, and replacements for the bank's messages. */
export const DdaTexts = {
  ATENCAO: 'Atenção',
  BUSCA_ATE_SESSENTA_DIAS: 'Esta lista mostra até 60 dias. Para outras datas, use a busca.',
  FACE_VALUES: 'Até o pagamento, os boletos aparecem com o valor impresso. Descontos, multa e juros entram quando você paga.',
  /** Explains why something isn't overdue although its date has passed. */
  DUE_WITHOUT_BANKS: 'O que vence em dia sem banco pode ser pago no próximo dia útil, sem multa nem juros.',
  CANNOT_LOAD_BILL_LIST_ERROR_MESSAGE: 'Não foi possível carregar seus boletos',
  BILL_SERVICE_WARNING_LIST: new Map([
    [NOT_A_MEMBER, 'Você ainda não recebe boletos pelo DDA'],
    [NO_BILLS, 'Nenhum boleto neste período'],
  ]),

  SELECT_SITUATION_TEXT: 'Escolha a situação',
  SELECT_INITIAL_DATE_TEXT: 'Escolha a data inicial',
  SELECT_FINAL_DATE_TEXT: 'Escolha a data final',
  FINAL_DATE_GREATER_THAN_INITIAL: 'A data final não pode vir antes da inicial',
  TYPE_CPF_TEXT: 'Digite o CPF',
  TYPE_CNPJ_TEXT: 'Digite o CNPJ',
  TYPE_INITIAL_VALUE_TEXT: 'Digite o valor mínimo',
  TYPE_FINAL_VALUE_TEXT: 'Digite o valor máximo',
  INCORRECT_NUMBER_VALUE_TYPED_TEXT: 'Digite os valores só com números',
  FINAL_VALUE_BIGGER_THAN_TEXT: 'O valor máximo deve ser maior que zero',
  FINAL_VALUE_BIGGER_THAN_INITIAL_TEXT: 'O valor máximo deve ser maior que o mínimo',

  SELECT_PAYMENT_FORM_TEXT: 'Pagar com',
  SELECT_PAYMENT_DATE_TEXT: 'Pagar em',
  PAYMENT_DATE_TEXT: 'Data do pagamento',
  GENERIC_ERROR_TITLE_FETCH_PAYMENT_INFO: 'Não foi possível consultar os boletos',
  GENERIC_ERROR_TITLE_CONFIRM_PAYMENT: 'Nenhum boleto foi pago',

  CONFIRM_ACCESSION: 'Confirme sua adesão ao DDA',
  CONFIRM_CANCELLATION: 'Confirme sua saída do DDA',
  ACCESSION_LABELS: [
    { primaryText: 'Serviço', secondaryText: 'Débito Direto Autorizado' },
    { primaryText: 'Tarifa', secondaryText: 'Sem custo' },
    { primaryText: 'Débito', secondaryText: 'Só com sua autorização' },
  ],
};
