/** What the customer would see, by the name of the native screen. */
const places: Record<string, string | undefined> = {
  AlteracaoSenhaPJMEI: 'a troca de senha',
  AntecipeSeusCreditos: 'a antecipação deste crédito',
  AplicacaoInvestimento: 'a aplicação em fundos',
  AutorizacaoParaTransacoesFinanceiras: 'a liberação deste telefone',
  CancelamentoCDB: 'o cancelamento de aplicações',
  ChequeEspecialAdesao: 'a contratação do cheque especial',
  Comprovantes: 'os seus comprovantes',
  ContaDigital: 'a abertura de conta',
  CreditoNovo: 'a contratação deste crédito',
  CreditoSimplificado: 'a contratação deste crédito',
  DebitoAutomatico: 'o débito automático',
  ExtratoPrevidencia: 'o extrato da sua previdência',
  PagamentoParcelado: 'as parcelas deste pagamento',
  Pagamentos: 'o pagamento',
  Pendencias: 'as suas pendências',
  PossoContratarFinancImob: 'a contratação do seu financiamento imobiliário',
  RenoveSeuCredito: 'a renovação deste crédito',
  SeguroHabitacional: 'o seguro habitacional da sua proposta',
  SeguroResidencial: 'a oferta do seguro residencial',
  SenhaAtendimento: 'a emissão de uma senha para a fila da agência',
  SimulacaoCreditoImobiliario: 'a simulação de crédito imobiliário',
  SimulacaoCreditoVeiculo: 'a simulação de crédito para veículos',
  SimularEmprestimo: 'a simulação de empréstimos',
  SimularInvestimento: 'a simulação de investimentos',
  SolicitacaoCartaoNaoCorrentista: 'o pedido de cartão',
  SolucaoDeDividas: 'as opções para pagar o que está em atraso',
  TelaSimuladorPortabilidade: 'a simulação de portabilidade',
  Transferencia: 'a transferência',
  TrocarPontos: 'a troca dos seus pontos',
  VendaMoedaEstrangeira: 'a compra de moeda estrangeira',
  WhatsAppPay: 'os pagamentos no WhatsApp',
  HOME_BROKER: 'o app de investimentos',
  'Ajustes do telefone': 'os ajustes do telefone',
  Mensagem: 'a página desta mensagem',
  'Loja de aplicativos': 'a loja de aplicativos',
  'Avaliação na loja de aplicativos': 'a avaliação na loja de aplicativos',
};

/** Undefined if the screen isn't known. */
export function placeOf(action: string): string | undefined {
  // `tela/Pagamentos/entrada` gives `Pagamentos`. An action without `tela/`, such as
  // `HOME_BROKER`, doesn't match; the empty array then lets `name` fall back to the whole action.
  const [, name = action] = /tela\/(\w+)/.exec(action) ?? [];
  // Needs one to three capitals up to the end: `ExtratoCDB` matches, but `ExtratoPrevidencia`
  // doesn't and has an entry of its own.
  const isFixedIncome = /^(Extrato|Aplicacao|Resgate)([A-Z]{1,3})$/.test(name);
  return places[name] ?? (isFixedIncome ? 'a tela deste investimento de renda fixa' : undefined);
}

/** Companies can only release their phones on a native screen, so this stand-in does that too. */
const RELEASE = 'tela/AutorizacaoParaTransacoesFinanceiras/entrada';

/**
 * The style element applies to the whole document while the dialog is open, so each rule begins
 * with the dialog's class. The empty `p` and `pre` are filled for each screen. The form's `dialog`
 * method closes the dialog without a request and makes the pressed button's value its
 * `returnValue`.
 */
const page = `
  <style>
    .native-screen { box-sizing: border-box; width: min(100% - 32px, 400px); border: 0; border-radius: 24px; padding: 24px;
      font: 16px/1.45 KovaraTextos, system-ui, sans-serif; color: #10282f; outline: none }
    .native-screen::backdrop { background: #10282f99 }
    .native-screen svg { display: block; padding: 22px; border-radius: 50%; background: #e2f0f0; color: #0e6b78 }
    .native-screen h1 { margin: 16px 0 8px; font-size: 20px }
    .native-screen p { margin: 0; color: #5a6e74 }
    .native-screen details { margin: 4px 0 12px; font-size: 14px; color: #5a6e74 }
    .native-screen summary { padding: 12px 0; cursor: pointer }
    .native-screen pre { margin: 0; padding: 12px; border-radius: 14px; background: #f4f7f6; font: inherit;
      white-space: pre-wrap; overflow-wrap: anywhere }
    .native-screen button { width: 100%; min-height: 52px; border: 0; border-radius: 16px; background: #0e6b78; color: #fff;
      font: inherit; font-weight: 600; cursor: pointer }
    .native-screen button + button { margin-top: 8px; background: #e2f0f0; color: #0e6b78 }
  </style>
  <svg aria-hidden="true" width="36" height="36" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round">
    <rect x="6" y="2" width="12" height="20" rx="3" /><path d="M12 18h.01" />
  </svg>
  <h1 id="native-screen-title">Isto só abre no celular</h1>
  <p></p>
  <details><summary>Detalhes técnicos</summary><pre></pre></details>
  <form method="dialog"><button>Voltar ao aplicativo</button></form>`;

/**
 * A replacement for screens that only exist on a real phone. Resolves when it's closed, with true if the customer has released the phone
 * there.
 */
export function showNativeScreen(action: string, params?: object | null): Promise<boolean> {
  const place = placeOf(action) ?? 'outra tela';
  const dialog = document.createElement('dialog');
  dialog.className = 'native-screen';
  dialog.setAttribute('aria-labelledby', 'native-screen-title');
  // Only the constant markup is parsed as HTML. The action and its parameters are added later with
  // `append`, which inserts strings as text, so a tag in a parameter is shown as it is.
  dialog.innerHTML = page;
  // Compares the whole action, so another path below the same screen name only gets the button for
  // going back.
  const releases = action === RELEASE;
  const here = releases ? 'libere com um toque' : 'é só voltar';
  // For `tela/Pagamentos/entrada` this reads "Lá você veria agora o pagamento. Aqui no navegador,
  // é só voltar."
  dialog.querySelector('p')?.append(`Lá você veria agora ${place}. Aqui no navegador, ${here}.`);
  if (releases) {
    // The value is what tells the two buttons apart after closing, as the one in the markup has
    // none.
    const button = Object.assign(document.createElement('button'), { value: RELEASE, textContent: 'Liberar este telefone' });
    // Placed first, it gets the filled style, and the rule for a button after another makes the
    // one for going back pale.
    dialog.querySelector('form')?.prepend(button);
  }
  // One line for each parameter: `{ pushCode: 'a' }` becomes `pushCode: "a"`. With null or
  // undefined, only the action is listed.
  const given = Object.entries(params ?? {}).map(([name, value]) => `${name}: ${JSON.stringify(value)}`);
  dialog.querySelector('pre')?.append([action, ...given].join('\n'));
  // Has to come before `showModal`, which throws for a dialog outside the document.
  document.body.append(dialog);
  // Lets the script focus the dialog without adding it to the tab order.
  dialog.tabIndex = -1;
  dialog.showModal();
  // Set the focus so that screen readers start with the title, as in the app's own alerts.
  dialog.focus();
  return new Promise((resolve) => {
    // Closing with Escape also ends here. The `returnValue` of this new dialog is then still
    // empty, so the result is false. Removing the dialog also takes away its styles and the
    // title's id, which the next one uses again.
    dialog.onclose = () => {
      dialog.remove();
      resolve(dialog.returnValue === RELEASE);
    };
  });
}
