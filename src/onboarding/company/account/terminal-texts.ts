export interface TerminalParams {
  titlePassword6?: string;
  /** Set if the representative has forgotten the password and comes from the contract screen. */
  changePassword?: boolean;
}

export function terminalTexts({ titlePassword6, changePassword }: TerminalParams) {
  const title = changePassword
    ? 'Crie uma nova senha para você usar no terminal de autoatendimento.'
    : 'Vamos criar uma senha para você usar no terminal de autoatendimento.';
  const use = changePassword
    ? 'para fazer transações no terminal de autoatendimento e assinar o contrato de abertura da conta.'
    : 'para usar no terminal de autoatendimento e assinar o contrato de abertura da conta.';
  return { title: titlePassword6 || title, text: `São 6 números, ${use}` };
}
