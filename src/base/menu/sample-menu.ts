// The menu of the sandbox bank. An entry names the screen that it opens.

/** Persons, youth accounts, companies, customers without an account, and those abroad. */
export type Kind = 'PF' | 'YOUTH' | 'PJ' | 'NC' | 'AAI';

/**
 * One heading of the menu with its entries. `blocked` and `movesMoney` apply to the group as a
 * whole, so an entry that needs another rule needs another group. 'Extrato Pix' only shows past
 * payments, for example, but shares the flag of the entries that pay.
 */
interface Group {
  /**
   * Not unique in the list: 'Pagamentos' stands there twice, once for PF and YOUTH and once for
   * PJ. No kind is in both, so a customer's kind and the name together still point to one group.
   * Keep it so, because `findItem` in the sandbox takes the first group with a matching name.
   */
  texto: string;
  /**
   * A blocked kind is listed here too, as YOUTH is for 'Empréstimos', since the group is still
   * shown to it.
   */
  kinds: Kind[];
  /** Shown to them, but not for them. */
  blocked?: Kind[];
  /** Money leaves the account: the phone must be released. */
  movesMoney?: boolean;
  /**
   * Read by position. The name and the screen are both plain strings, so the compiler notices
   * neither a swapped pair nor a misspelt screen.
   */
  entries: [texto: string, screen: string, descricao?: string][];
}

/**
 * NC has no group that moves money, and AAI has 'Segurança' alone. A new group reaches just the
 * kinds it lists, so leaving one out hides the group from it. The walk through the menu opens
 * 'Segurança' and then 'Senhas', so renaming either breaks that test.
 */
export const groups: Group[] = [
  {
    texto: 'Pix',
    kinds: ['PF', 'YOUTH', 'PJ'],
    movesMoney: true,
    entries: [
      ['Área Pix', 'PixInitial'],
      ['Pagar ou transferir', 'PixPaymentCentral', 'Enviar um Pix por chave, contato ou dados da conta'],
      ['Ler QR Code', 'PixReadQRCode', 'Pagar pela câmera ou com o código copiado'],
      ['Cobrar', 'PixTransactionsRequest', 'Receber com QR Code'],
      ['Extrato Pix', 'PixStatement', 'Pix enviados e recebidos'],
      ['Pix agendados', 'PixPeriodicTransactions'],
      ['Minhas chaves', 'DictKeyManagement', 'Cadastrar, trocar e excluir chaves Pix'],
      ['Limites Pix', 'ConsultLimits'],
    ],
  },
  {
    texto: 'Pagamentos',
    kinds: ['PF', 'YOUTH'],
    movesMoney: true,
    entries: [
      ['Central de pagamentos', 'PaymentCentral'],
      ['Pagar boleto', 'Payment', 'Contas, boletos e impostos com código de barras'],
      ['Agenda de boletos', 'BillSchedule', 'Boletos em seu nome'],
      ['Pagar ou receber', 'PayOrReceiveInitial'],
    ],
  },
  {
    texto: 'Pagamentos',
    kinds: ['PJ'],
    movesMoney: true,
    entries: [
      ['Pagar boleto', 'PaymentPJ', 'Contas, boletos e impostos da empresa'],
      ['Agenda de boletos', 'BillSchedule'],
      ['Liberar remessa', 'SpecialReleaseScreen', 'Pagamentos em lote'],
    ],
  },
  {
    texto: 'Transferências',
    kinds: ['PF', 'PJ'],
    movesMoney: true,
    entries: [['Transferir', 'TransferCentralScreen', 'Para contas do Kov e de outros bancos']],
  },
  {
    texto: 'Conta e extrato',
    kinds: ['PF', 'YOUTH', 'PJ'],
    entries: [
      ['Extrato', 'MonthlyAccountStatement', 'Entradas e saídas da conta'],
      ['Saldos', 'Balance', 'Conta, poupança, limite e investimentos'],
      ['Pendências', 'PendingSignatures', 'O que espera sua confirmação'],
    ],
  },
  {
    texto: 'Cartões',
    kinds: ['PF', 'YOUTH', 'PJ', 'NC'],
    entries: [
      ['Meus cartões', 'CardTimeline', 'Fatura, compras e limite'],
      ['Cartão virtual', 'VirtualCardsScreen', 'Para compras pela internet'],
      ['Ajustar limite', 'CustomLimitScreen'],
      ['Acompanhar entrega', 'TrackingCards'],
    ],
  },
  {
    texto: 'Empréstimos',
    kinds: ['PF', 'YOUTH', 'PJ', 'NC'],
    blocked: ['YOUTH'],
    entries: [['Contratar e acompanhar', 'MyLoans', 'Crédito pessoal e consignado']],
  },
  {
    texto: 'Investimentos',
    kinds: ['PF', 'PJ'],
    entries: [
      ['Minha carteira', 'InvestmentPortfolio'],
      ['Fundos', 'InvestmentFunds'],
      ['Objetivos', 'GoalsList', 'Guardar dinheiro para um plano'],
      ['Previdência', 'ListPlans'],
    ],
  },
  {
    texto: 'Minhas finanças',
    kinds: ['PF', 'YOUTH'],
    entries: [
      ['Agenda financeira', 'Agenda'],
      ['Planejamento', 'Planning', 'Metas de gasto por categoria'],
      ['Meus gastos', 'Consumption'],
    ],
  },
  {
    texto: 'Meu cadastro',
    kinds: ['PF', 'NC'],
    entries: [
      ['Meus dados', 'ProfileMenu', 'Endereço, telefones e e-mail'],
      ['Atualizar cadastro', 'RegistrationMenuScreen', 'O que vale conferir agora'],
      ['Minha privacidade', 'MyPrivacyScreen', 'Como o banco usa seus dados'],
      ['Prova de vida', 'LifeProofSelfieScreen', 'Para quem recebe benefício do INSS'],
    ],
  },
  {
    texto: 'Segurança',
    kinds: ['PF', 'YOUTH', 'PJ', 'NC', 'AAI'],
    entries: [
      ['Senhas', 'PasswordCentralScreen', 'Criar, trocar, bloquear e desbloquear'],
      ['Este telefone', 'DeviceStatus', 'Situação e liberação do aparelho'],
      ['Notificações', 'NotificationSettingsScreen'],
      ['Ajustes do aplicativo', 'GeneralSettings', 'Biometria, valores e período financeiro'],
      ['Contas neste celular', 'StoredAccounts', 'Adicionar ou remover'],
    ],
  },
];
