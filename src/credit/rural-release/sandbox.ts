/*
 * Answers the calls of the rural release area from the sandbox's bank and customer objects. Each
 * handler in `answers` finds the loan or release by its number, leaves most changes to the
 * register's functions, and shapes the result into the records that the screens read. A release is
 * created or saved first, then advanced and signed, and signing needs the control key that the
 * consultation of the same release returned. The notices and the menu at the end lead into the
 * same start screen, with and without a chosen loan.
 */
import { BUNDLES } from '@/core/bundles/names';
import {
  ANY,
  addUp,
  answer,
  type Bank,
  CATEGORIES,
  type Customer,
  drawLogo,
  effectiveCostOf,
  type FeatureSandbox,
  type MenuEntry,
  quote,
  reais,
  refuse,
  writeMoney,
  yearlyRateOf,
} from '@/sandbox';
import { creditNameOf, findOperation, type KeptOperation, nextReleaseOf } from '../rural/register/sandbox';
import { DONE } from '../rural/sandbox';
import { formatNumberWithDigit } from './accounts';
import { DEDUCTIBLE_EXPENSES, DisplayStep, InsuranceAction, MessageType, RuleResult } from './codes';
import * as release from './operations';
import type {
  CreditDestination,
  EditableOperation,
  LenderInsurance,
  Occurrence,
  ReleaseInstalment,
  ReleaseRequest,
} from './records';
import {
  addRelease,
  advance,
  amountOf,
  borrowerOf,
  controlKeyOf,
  FEE,
  findRelease,
  hasLenderInsurance,
  holderOf,
  type KeptRelease,
  LEAST,
  leastOf,
  leftOf,
  lenderPriceOf,
  mostDestinations,
  openInstalments,
  premiumsOf,
  recipientTypes,
  releasableOperations,
  releaseUnderWay,
  saveRelease,
  signRelease,
  termsOf,
  usualDestination,
} from './register/sandbox';

/**
 * Counts only the open instalments. `editableOf` reports the whole unreleased amount of the loan
 * separately, so the two figures must not be swapped.
 */
const availableIn = (bank: Bank, operation: KeptOperation) => addUp(openInstalments(bank, operation).map(leftOf));

/**
 * Shared by `editableOf` and `requestOf`, so that a loan looks the same while it is edited and
 * after it is requested. A loan has exactly one enterprise with one subcontract here, which is why
 * both sequence numbers are fixed at 1. The contract arrives as text and is converted, so it has
 * to be numeric.
 */
const enterpriseOf = (operation: KeptOperation, contract: string, parcelasLiberacao: ReleaseInstalment[]) => ({
  numeroSequencialEmpreendimento: 1,
  textoDescricaoEmpreendimento: `${operation.item.name}, ${operation.size} ${operation.item.isLivestock ? 'cabeças' : 'ha'}`,
  subcontratosOperacao: [
    {
      numeroSequencialSubcontratoSolicitacao: 1,
      numeroSubcontratoOperacao: Number(contract),
      codigoOrigemRecurso: 1,
      parcelasLiberacao,
    },
  ],
});

/**
 * Merges the loan's open instalments with the recipients already saved in a release under way.
 * Without such a release, each instalment offers just its usual destination and the request number
 * stays undefined.
 */
function editableOf(bank: Bank, customer: Customer, operation: KeptOperation): EditableOperation {
  const underWay = releaseUnderWay(customer, operation.number);
  const instalments = openInstalments(bank, operation).map((instalment): ReleaseInstalment => {
    const usual = usualDestination(customer, operation, instalment);
    // Compares control codes instead of objects, because a saved destination and a freshly built
    // usual one are separate objects even when they mean the same recipient.
    const isUsual = (each: CreditDestination) => each.codigoControleDestinacaoCredito === usual.codigoControleDestinacaoCredito;
    // Saved destinations are stored in one flat list for the whole release, so they are filtered
    // by instalment number first. The usual one gets its scenario rebuilt from current data and is
    // marked as selected, while the others pass through unchanged.
    const saved = (underWay?.destinations ?? [])
      .filter((each) => each.instalment === instalment.number)
      .map(({ destination }) =>
        // Recipients that the customer can't change keep their data.
        isUsual(destination)
          ? { ...destination, cenarioDestinacao: { ...usual.cenarioDestinacao, selecaoRealizada: true } }
          : destination,
      );
    // The usual destination is in the list whatever was saved. If only a supplier was saved, the
    // list becomes the usual one followed by the supplier. If the usual one was saved too, the
    // saved list and its order are kept, which avoids a duplicate.
    return {
      numeroParcelaLiberacao: instalment.number,
      valorDisponivelParcela: reais(leftOf(instalment)),
      cenarioParcela: {
        valorMinimoPermitido: reais(leastOf(instalment)),
        quantidadeDestinacoesPermitidas: mostDestinations(operation, instalment),
      },
      destinacoesCredito: saved.some(isUsual) ? saved : [usual, ...saved],
    };
  });
  // An existing release keeps its own contract number; otherwise `nextReleaseOf` provides one. The
  // budget figure ignores which instalments are open: a loan of 100,000 with releases of 30,000
  // and 20,000 shows 50,000.
  return {
    numeroUnicoOperacao: operation.number,
    textoDescricaoOperacao: creditNameOf(operation),
    numeroSolicitacaoLiberacao: underWay?.number,
    cenarioOperacao: { exibeInformacoesOrcamento: true },
    empreendimentosFinanciados: [
      {
        ...enterpriseOf(operation, underWay?.contract ?? nextReleaseOf(customer, operation), instalments),
        valorDisponivelEmpreendimento: reais(availableIn(bank, operation)),
        cenarioEmpreendimento: {
          valorDisponivelAtualOrcamento: reais(operation.amount - addUp(operation.releases.map(({ released }) => released))),
        },
        tiposDestinatariosPermitidos: recipientTypes(),
      },
    ],
  };
}

/**
 * Splits the yearly effective cost into interest and everything else, so that the customer sees
 * what the fee and the insurance add to the plain rate.
 */
function costOf(bank: Bank, operation: KeptOperation, kept: KeptRelease) {
  const today = bank.clock.now();
  // A signed release keeps the terms and the date of its signature. Before that, the terms are
  // worked out for today on each call, so the cost shown can differ from one day to the next.
  const { terms, on } = kept.signed ?? { terms: termsOf(operation, kept, today), on: today };
  // Terms may lack a premium or a fee. Without the zero defaults, the sums below would become NaN.
  const { amount, monthlyRate, premium = 0, fee = 0 } = terms;
  const rate = yearlyRateOf(monthlyRate);
  const cost = effectiveCostOf(terms, on).yearly;
  // The premium is taken out of the interest because the second row shows it: a total of 11,300
  // for an amount of 10,000 with a premium of 300 leaves 1,000 of interest. The second percentage
  // is the gap between both rates, rounded to two decimals, so 12.68 against 10.5 gives 2.18. Its
  // label mentions insurance once premium and fee together exceed `FEE`.
  return {
    percentualCustoEfetivoTotalAnual: cost,
    detalhamentoCustoEfetivoTotal: [
      { textoDescricao: 'Juros', valor: reais(quote(terms, on).total - amount - premium), percentual: rate },
      {
        textoDescricao: premium + fee > FEE ? 'Tarifa de liberação e seguros' : 'Tarifa de liberação',
        valor: reais(fee + premium),
        percentual: Math.round((cost - rate) * 100) / 100,
      },
    ],
  };
}

/**
 * The two findings are independent, so the list can hold none, one or both. The branch finding
 * carries the code for a rule that isn't met, while the reminder about the invoice uses the
 * non-impeditive code.
 */
const analysisOf = ({ isAtBranch, destinations }: KeptRelease) => {
  // One destination with a control code above 1 is enough for the whole release to count as paying
  // a supplier.
  const paysSupplier = destinations.some(({ destination }) => destination.codigoControleDestinacaoCredito > 1);
  return [
    ...(isAtBranch
      ? [
          {
            codigoResultadoRegra: RuleResult.RULE_NOT_COMPLIED_VALUE,
            textoDescricaoOcorrenciaAnalise: 'Fornecedor em conferência. Agência notificada.',
          },
        ]
      : []),
    ...(paysSupplier
      ? [
          {
            codigoResultadoRegra: RuleResult.RULE_NOT_COMPLIED_WITH_NON_IMPEDITIVE_VALUE,
            textoDescricaoOcorrenciaAnalise: 'Guarde a nota fiscal: o banco pode pedir depois.',
          },
        ]
      : []),
  ];
};

/**
 * Builds the view of a request from what was kept with it, not from the loan's open instalments.
 * Only the enterprise's available amount is still read from the loan as it is now.
 */
function requestOf(bank: Bank, customer: Customer, kept: KeptRelease): ReleaseRequest {
  const operation = findOperation(bank, customer, kept.operation);
  // The set removes repeated instalment numbers and keeps the order in which they first appear:
  // destinations for instalments 2, 1 and 2 give two entries, 2 and then 1.
  const instalments = [...new Set(kept.destinations.map(({ instalment }) => instalment))].map((number): ReleaseInstalment => {
    const own = kept.destinations.filter(({ instalment }) => instalment === number);
    // These fields have another meaning than in `editableOf`: the amount is the sum requested for
    // this instalment, not what is left in it, and the permitted number of destinations is simply
    // how many there are. The joined branch and account numbers with their check digits are added
    // only for this view.
    return {
      numeroParcelaLiberacao: number,
      valorDisponivelParcela: reais(amountOf({ destinations: own })),
      cenarioParcela: { valorMinimoPermitido: reais(LEAST), quantidadeDestinacoesPermitidas: own.length },
      destinacoesCredito: own.map(({ destination }) => ({
        ...destination,
        codigoAgenciaCreditoComDv: formatNumberWithDigit(
          destination.codigoAgenciaCredito,
          destination.digitoVerificadorAgenciaCredito,
        ),
        numeroContaCreditoComDv: formatNumberWithDigit(destination.numeroContaCredito, destination.digitoVerificadorContaCredito),
      })),
    };
  });
  // Covers the destinations of all instalments, so it equals the sum of the amounts per instalment
  // above.
  const amount = amountOf(kept);
  // The control key sent here has to come back unchanged with the signature, which ties the
  // signature to the state that the customer has seen.
  return {
    informacoesBasicas: {
      numeroSolicitacaoLiberacao: kept.number,
      operacaoCredito: { numeroUnicoOperacao: operation.number, textoDescricaoOperacao: creditNameOf(operation) },
      codigoChaveControleTransacao: controlKeyOf(bank, kept),
      valorSolicitacaoLiberacao: reais(amount),
    },
    resultadoAnalise: { ocorrenciasAnalise: analysisOf(kept) },
    existeCet: true,
    detalhamento: {
      empreendimentosFinanciados: [
        {
          ...enterpriseOf(operation, kept.contract, instalments),
          ...costOf(bank, operation, kept),
          valorDisponivelEmpreendimento: reais(availableIn(bank, operation)),
        },
      ],
    },
  };
}

/**
 * Only the released step and the step with the bank have a message. Any other step gives an empty
 * list, not undefined.
 */
function occurrencesOf({ step }: KeptRelease): Occurrence[] {
  const { SUCCESS_MESSAGE_TYPE, INFO_MESSAGE_TYPE } = MessageType;
  if (step === DisplayStep.RELEASED)
    return [{ codigoTipoOcorrencia: SUCCESS_MESSAGE_TYPE, textoDescricaoOcorrencia: 'Crédito liberado' }];
  if (step === DisplayStep.WITH_THE_BANK)
    return [{ codigoTipoOcorrencia: INFO_MESSAGE_TYPE, textoDescricaoOcorrencia: 'Sua assinatura foi recebida.' }];
  return [];
}

/**
 * `insurance` holds the codes of the chosen actions. Actions are offered only at the signature
 * step, the same condition under which the renegotiation handler below accepts a change, so the
 * two must stay in line.
 */
const insuranceOf = (insurance: number[], kept: KeptRelease): LenderInsurance => ({
  exibeSeguro: true,
  existeSeguroSolicitacao: hasLenderInsurance(kept),
  tituloTextoExibicao: 'Seguro prestamista',
  textoExibicaoOfertaSeguro: `${hasLenderInsurance(kept) ? 'Incluído neste crédito.' : 'Não incluído neste crédito.'} Se você faltar, o seguro paga a dívida e a terra fica com a família.`,
  exibeDetalhamento: true,
  tituloTextoExibicao1: 'Preço, financiado com o crédito',
  textoExibicao1: writeMoney(lenderPriceOf(kept)),
  tituloTextoExibicao2: 'Cobertura',
  textoExibicao2: 'Morte e invalidez',
  tituloTextoExibicao3: 'Ajuste automático',
  textoExibicao3: insurance.includes(InsuranceAction.AUTOMATIC_RENEGOTIATION_ADHESION_ACTION_VALUE) ? 'Sim' : 'Não',
  acoesPermitidas:
    kept.step === DisplayStep.SIGNATURE
      ? Object.values(InsuranceAction).map((codigoTipoAcao) => ({
          codigoTipoAcao,
          acaoSelecionada: insurance.includes(codigoTipoAcao),
        }))
      : [],
});

/**
 * Shared by the answers whose body names a release. The value is left open with `ANY`, because the
 * handler does the lookup itself.
 */
const byNumber = { fields: { numeroSolicitacaoLiberacao: ANY } };
const byOperation = { fields: { numeroUnicoOperacao: ANY } };

/**
 * Pairs each operation with the handler that answers it. A handler rejects a request by throwing
 * `refuse` with a status and a text in Portuguese for the customer.
 */
export const answers = [
  answer(release.listarOperacoesCreditoPassiveisLiberacaoCliente, ({ bank, customer }) => ({
    operacoesPassiveisLiberacao: releasableOperations(bank, customer).map((operation) => ({
      numeroUnicoOperacao: operation.number,
      textoDescricaoOperacao: creditNameOf(operation),
      valorDisponivelLiberacao: reais(availableIn(bank, operation)),
    })),
  })),
  answer(
    release.consultarOperacaoCreditoPassivelEdicao,
    ({ bank, customer, body }) => ({
      operacaoPassivelEdicao: editableOf(bank, customer, findOperation(bank, customer, body.numeroUnicoOperacao)),
    }),
    byOperation,
  ),
  answer(
    release.consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito,
    ({ customer, body }) => {
      // Both fields come from this one lookup, so the flag can't contradict the number. Without a
      // release under way, the request is left undefined.
      const found = releaseUnderWay(customer, body.numeroUnicoOperacao);
      return {
        existeSolicitacaoLiberacaoAndamento: found !== undefined,
        solicitacaoLiberacao: found && { numeroSolicitacaoLiberacao: found.number },
      };
    },
    byOperation,
  ),
  answer(
    release.consultarEtapaExibicaoSolicitacaoLiberacaoCredito,
    ({ customer, body }) => {
      // `awaitsGuarantor` alone drives the pending count, the text and the alert, so they change
      // together. The step is passed on as stored, and the app picks the screen to open from it.
      const { step, awaitsGuarantor } = findRelease(customer, body.numeroSolicitacaoLiberacao);
      return {
        codigoEtapaExibicaoIndicada: step,
        numeroPendenciaAssinatura: awaitsGuarantor ? 1 : 0,
        textoExibicaoPendenciaAssinatura: awaitsGuarantor ? 'Falta a assinatura do avalista.' : '',
        assinaturaPendenciaRealizada: awaitsGuarantor,
        ocorrenciasRetornoUsuario: awaitsGuarantor
          ? [
              {
                codigoTipoOcorrencia: MessageType.ALERT_MESSAGE_TYPE,
                textoDescricaoOcorrencia: 'Falta a assinatura do avalista.',
              },
            ]
          : [],
      };
    },
    byNumber,
  ),
  answer(
    release.realizarSolicitacaoLiberacaoSemiautomatizada,
    ({ bank, customer, body }) => {
      const operation = findOperation(bank, customer, body.numeroUnicoOperacao);
      // Keeps a loan to one release under way. It has to run before `addRelease`, so that a
      // repeated request is refused and doesn't create a second release.
      if (releaseUnderWay(customer, operation.number)) throw refuse(422, 'Este contrato já tem uma liberação em andamento');
      // Covers every open instalment with its usual destination, since the customer chooses no
      // recipients on this path.
      const destinations = openInstalments(bank, operation).map((instalment) => ({
        instalment: instalment.number,
        destination: usualDestination(customer, operation, instalment),
      }));
      // The release starts directly at the signature step, so the app opens its summary and skips
      // the choice of recipients.
      const { number } = addRelease(bank, customer, operation, { destinations, step: DisplayStep.SIGNATURE });
      return { numeroSolicitacaoLiberacao: number };
    },
    byOperation,
  ),
  answer(
    release.salvarSolicitacaoLiberacao,
    ({ bank, customer, body }) => {
      // The returned number identifies the request in the calls that follow, such as advancing and
      // signing.
      const { number } = saveRelease(bank, customer, body.numeroUnicoOperacao, body.empreendimentosFinanciadosASalvar);
      return { numeroSolicitacaoLiberacao: number };
    },
    { fields: { numeroUnicoOperacao: ANY, empreendimentosFinanciadosASalvar: ANY } },
  ),
  answer(
    release.avancarSolicitacaoLiberacaoCredito,
    ({ bank, customer, body }) => {
      // The answer doesn't contain the new step, so the app has to ask for it separately.
      advance(bank, findRelease(customer, body.numeroSolicitacaoLiberacao));
      return DONE;
    },
    byNumber,
  ),
  answer(
    release.assinarSolicitacaoLiberacaoCredito,
    ({ bank, customer, body }) => {
      if (!body.concordanciaCet) throw refuse(422, 'Concorde com o custo efetivo total');
      const kept = findRelease(customer, body.numeroSolicitacaoLiberacao);
      // The key is computed again from the release as it is now. If it differs from the one that
      // the customer was shown, the signature is refused and nothing is signed.
      if (body.codigoChaveControleTransacao !== controlKeyOf(bank, kept))
        throw refuse(422, 'Esta solicitação mudou. Confira quem recebe e quanto custa antes de assinar');
      signRelease(bank, customer, kept);
      return DONE;
    },
    byNumber,
  ),
  answer(
    release.consultarSolicitacaoLiberacaoCredito,
    ({ bank, customer, body }) => {
      const kept = findRelease(customer, body.numeroSolicitacaoLiberacao);
      // Steps are compared by their numeric order: from the step with the bank onwards, the
      // request is read-only. A new step code has to fit into that order.
      return {
        solicitacaoLiberacao: requestOf(bank, customer, kept),
        acoesPermitidasEventos: { permiteApenasConsultarSolicitacao: kept.step >= DisplayStep.WITH_THE_BANK },
        ocorrenciasRetornoUsuario: occurrencesOf(kept),
      };
    },
    byNumber,
  ),
  answer(
    release.listarDespesasSolicitacaoLiberacao,
    ({ bank, customer, body }) => {
      const kept = findRelease(customer, body.numeroSolicitacaoLiberacao);
      const premiums = premiumsOf(findOperation(bank, customer, kept.operation), kept);
      const account = borrowerOf(customer);
      // The fee comes first, followed by one row for each premium, so two premiums give three
      // rows.
      const expenses = [
        { name: 'Tarifa de liberação', amount: FEE },
        ...premiums.map(({ insurance: { name }, amount }) => ({ name, amount })),
      ];
      // All expenses are debited from the borrower's account. The branch check digit may be
      // missing there and becomes an empty text.
      const despesas = expenses.map(({ name, amount }) => ({
        textoDescricaoTipoDespesa: name,
        codigoPrefixoAgenciaDebito: account.codigoAgenciaCredito,
        digitoVerificadorAgenciaDebito: account.digitoVerificadorAgenciaCredito ?? '',
        numeroContaDebito: account.numeroContaCredito,
        digitoVerificadorContaDebito: account.digitoVerificadorContaCredito,
        valorDespesa: reais(amount),
      }));
      return { despesasSolicitacaoLiberacao: [{ textoDescricao: DEDUCTIBLE_EXPENSES, despesas }] };
    },
    byNumber,
  ),
  answer(
    release.consultarSeguroPrestamistaSolicitacaoLiberacao,
    ({ customer, body }) => {
      const kept = findRelease(customer, body.numeroSolicitacaoLiberacao);
      // An undefined list means that there is no insurance to show. An empty list is truthy, so a
      // release without chosen actions still gets its insurance section.
      return { seguroPrestamista: kept.insurance && insuranceOf(kept.insurance, kept) };
    },
    byNumber,
  ),
  answer(
    release.repactuarSeguroSolicitacaoLiberacao,
    ({ customer, body }) => {
      const kept = findRelease(customer, body.numeroSolicitacaoLiberacao);
      if (!kept.insurance || kept.step !== DisplayStep.SIGNATURE) throw refuse(422, 'O seguro não pode mais ser alterado');
      // Replaces the whole selection. An action missing from the body is thereby removed, and an
      // empty list clears them all.
      kept.insurance = body.acoesSelecionadas.map(({ codigoTipoAcao }) => codigoTipoAcao);
      // Marks the release as changed, as the insurance is part of what the customer signs.
      kept.version += 1;
      return DONE;
    },
    { fields: { numeroSolicitacaoLiberacao: ANY, origemAcaoSistema: false, acoesSelecionadas: ANY } },
  ),
  answer(release.consultarBeneficiarioCredito, ({ bank, customer, body }) => holderOf(bank, customer, body)),
  answer(
    release.consultarFotoBeneficiarioCredito,
    async ({ bank, body: { numeroIdentificadorBeneficiarioCredito: document } }) => {
      // Searches the users of all customers, because a beneficiary needn't belong to the customer
      // who is asking.
      const people = Object.values(bank.customers).flatMap(({ users }) => users);
      // Requiring a photo in the search skips an entry without one if the same CPF occurs again
      // with a photo.
      const photo = people.find((each) => each.cpf === document && each.photo)?.photo;
      // A CPF has 11 digits, so a longer document belongs to a company, which gets a drawn logo
      // instead of a photo. A person without a photo leads to undefined, and `existeFoto` is then
      // false.
      const imagemBeneficiario = document.length > 11 ? await drawLogo('A', '#14714A') : photo;
      return { existeFoto: imagemBeneficiario !== undefined, imagemBeneficiario };
    },
  ),
];

/**
 * Links the notices to the entry in `operations`, so both must use the same text. A notice also
 * passes the loan and asks for the semiautomatic release, which makes the start screen skip the
 * list.
 */
const OPERATION = 'liberacaoCreditoRural';

/** Opens the release of one loan from a message by the bank. */
export const operations: FeatureSandbox['operations'] = [
  {
    opr: OPERATION,
    rn: true,
    target: 'ReleasableOperationsScreen',
    targetBundle: BUNDLES.LIBERACAO_RURAL,
    loginRequired: true,
  },
];

/** Sent on the day on which the customer can get one of the credit's instalments. */
export const notices: FeatureSandbox['notices'] = (bank) =>
  Object.values(bank.customers)
    .filter(({ isFarmer }) => isFarmer)
    .flatMap((customer) =>
      releasableOperations(bank, customer).flatMap((operation) =>
        openInstalments(bank, operation).map(({ number, from }) => ({
          ...CATEGORIES.notice,
          code: `R${operation.number}-${number}`,
          to: customer.accounts[0],
          date: from,
          titulo: 'Seu crédito rural já pode ser liberado',
          mensagem: `Chegou o dia de uma parcela do ${creditNameOf(operation).toLowerCase()}.`,
          opens: {
            opr: OPERATION,
            fluxoAgro: true,
            numeroUnicoOperacao: operation.number,
            realizaLiberacaoSemiautomatica: true,
          },
        })),
      ),
    );

/**
 * Names no loan, unlike the notices, so the start screen lets the customer choose one.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Agronegócio',
    place: 20,
    text: 'Liberação de crédito',
    description: 'Receber o crédito dos seus contratos',
    screen: 'ReleasableOperationsScreen',
  },
];
