/*
 * Plays the insurer for the protection sale in the sandbox. Each answer pairs an operation with a
 * function that builds the reply from the request, the customer and the bank, on top of the fixed
 * plans, rules and documents below. Hiring issues a policy in the bank; the list of plans and the
 * proposal PDF then read from those policies. Requests that don't fit are refused with a status
 * and a message.
 */
import { shift } from '@/core/date/shift';
import { ANY, type Answer, answer, dayText, drawPdf, type MenuEntry, offeredCards, reais, refuse } from '@/sandbox';
import { INSURER } from '../channels/sandbox';
import {
  endingPolicyOf,
  findPayer,
  findPolicy,
  isInsurable,
  issuePolicy,
  payersOf,
  policiesOf,
  wireAccount,
} from '../policies/sandbox';
import {
  getContactsList,
  getCreditCardsList,
  getDebitAccountsList,
  getHelpText,
  getPaymentOptionsList,
  getPdfProposalService,
  HELP_TEXT_CODES,
  includeInsuranceContract,
  listPropertyOptions,
  listProtectionPlans,
  listQuestionRules,
} from './operations';
import type { PlanKey, WirePlan } from './records';

/**
 * Sets the length of the cover, the instalments announced and the premiums issued, so the three
 * agree.
 */
const MONTHS = 12;

const service = (
  codigoServico: number,
  textoServico: string,
  textoDescricaoServico: string,
  quantidadeAcionamentoAno: number,
) => ({
  codigoServico,
  textoServico,
  textoDescricaoServico,
  quantidadeAcionamentoAno,
});

const locksmith = service(1, 'Chaveiro', 'Abre a porta e troca a fechadura, se a chave se perder ou quebrar.', 3);
const plumber = service(2, 'Encanador', 'Conserta vazamentos e entupimentos.', 2);
const electrician = service(3, 'Eletricista', 'Resolve panes elétricas na sua casa.', 2);
const towTruck = service(4, 'Guincho', 'Leva o veículo parado até a oficina, por até 200 km.', 4);
const tyre = service(5, 'Troca de pneu', 'Põe o estepe no lugar do pneu furado.', 4);

/**
 * Prices are in cents and go through reais before they are sent, so 1290 stands for 12.90. The
 * const assertion keeps codigoTipoPlano as literal types, which is what lets it index RULES.
 */
const PLANS = [
  {
    codigoModalidade: 2101,
    codigoItemModalidade: 1,
    textoPlano: 'Motorista',
    codigoTipoPlano: 'MOTORISTA',
    price: 1290,
    listaServico: [towTruck, tyre, locksmith],
  },
  {
    codigoModalidade: 2102,
    codigoItemModalidade: 2,
    textoPlano: 'Família',
    codigoTipoPlano: 'FAMILIA',
    price: 1990,
    listaServico: [locksmith, plumber, electrician],
  },
] as const;

/**
 * Both codes must belong to the same plan: 2101 with item 1 is found, 2101 with item 2 is refused.
 */
function findPlan({ codigoModalidade, codigoItemModalidade }: PlanKey) {
  const plan = PLANS.find(
    (each) => each.codigoModalidade === codigoModalidade && each.codigoItemModalidade === codigoItemModalidade,
  );
  if (!plan) throw refuse(404, 'Plano não encontrado');
  return plan;
}

/**
 * Links the rules to their possible answers; both sides must carry this number.
 */
const YES_OR_NO = 10;
/**
 * Keyed by codigoTipoPlano. The numbers don't repeat between plans, so an answer meant for the
 * other plan can be recognised when an order arrives.
 */
const RULES = {
  FAMILIA: [{ numero: 1, texto: 'Alguém trabalha em casa?', obrigatoria: 'N' }],
  MOTORISTA: [
    { numero: 2, texto: 'Você dirige todos os dias?', obrigatoria: 'S' },
    { numero: 3, texto: 'Você usa o veículo para trabalhar?', obrigatoria: 'S' },
  ],
};

/**
 * Codes count from 1 as text: "Casa" and "Apartamento" become "1" and "2".
 */
const options = (...texts: string[]) => texts.map((texto, place) => ({ codigo: String(place + 1), texto }));

const CHANNELS = {
  titulo: 'Como podemos ajudar?',
  descricao: `A assistência atende ${INSURER.hours}.`,
  contatos: INSURER.contacts,
};

/**
 * Titles must end with the plan's textoPlano, because the help text answer finds the plan that
 * way.
 */
const DOCUMENTS = {
  [HELP_TEXT_CODES.FAMILY_SERVICE_MANUAL]: 'Manual de assistências: Kov Família',
  [HELP_TEXT_CODES.DRIVER_SERVICE_MANUAL]: 'Manual de assistências: Kov Motorista',
  [HELP_TEXT_CODES.FAMILY_TERMS]: 'Condições gerais: Kov Família',
  [HELP_TEXT_CODES.DRIVER_TERMS]: 'Condições gerais: Kov Motorista',
};

export const answers: Answer[] = [
  answer(listProtectionPlans, ({ bank, customer }) => {
    // Collects what the customer's policies insure; a policy without that list adds nothing.
    const held = policiesOf(bank, customer).flatMap(({ insures = [] }) => insures);
    // Taking price out of the rest keeps it out of the reply, which has valorMensal instead.
    const listaPlano = PLANS.flatMap(({ price, listaServico, ...plan }): WirePlan[] => {
      const ending = endingPolicyOf(bank, customer, { group: 'protecao', insures: [plan.textoPlano] });
      // A plan already held is offered again only when its policy counts as ending.
      if (held.includes(plan.textoPlano) && !ending) return [];
      // A renewal starts where the old policy ends, so the two periods join up; a first purchase
      // starts now.
      const starts = ending?.ends ?? bank.clock.now();
      return [
        {
          ...plan,
          listaServico: [...listaServico],
          dataInicioVigencia: dayText(starts),
          dataFimVigencia: dayText(shift(starts, MONTHS, 'M')),
          quantidadeMes: MONTHS,
          valorMensal: reais(price),
        },
      ];
    });
    // A customer who can't be insured gets an empty list, not a refusal, so the app shows its
    // message for no plans.
    return { listaPlano: isInsurable(customer) ? listaPlano : [] };
  }),
  answer(listQuestionRules, ({ body }) => {
    const rules = RULES[findPlan(body).codigoTipoPlano];
    // "Não" is sent before "Sim", so the app has to reorder the options itself.
    return {
      listaRegraQuestao: rules.map(({ numero, obrigatoria }) => ({
        numeroQuestaoRegra: numero,
        indicadorObrigatoriedadeRegra: obrigatoria,
        codigoDominioQuestaoRegra: YES_OR_NO,
      })),
      listaQuestao: rules.map(({ numero, texto }) => ({ numeroQuestao: numero, textoNomeQuestao: texto })),
      listaDominio: [
        { codigoDominio: YES_OR_NO, codigoItemDominio: 'N', textoItemDominio: 'Não' },
        { codigoDominio: YES_OR_NO, codigoItemDominio: 'S', textoItemDominio: 'Sim' },
      ],
    };
  }),
  answer(listPropertyOptions, () => ({
    listaOpcao: options('Próprio', 'Alugado'),
    listaTipoImovel: options('Casa', 'Apartamento'),
    listaTipoUso: options('Moradia', 'Lazer'),
  })),

  answer(getPaymentOptionsList, ({ body }) => {
    // Called only so that an unknown plan is refused; the forms are the same for both plans.
    findPlan(body);
    return {
      listaFormaPagamento: [{ listaCodigoFormaPagamento: 1 }, { listaCodigoFormaPagamento: 2 }],
    };
  }),
  answer(getCreditCardsList, ({ bank, customer }) => ({
    listaCartao: offeredCards({ bank, customer }).map(({ number }) => ({ numeroPlastico: number })),
  })),
  answer(getDebitAccountsList, ({ customer }) => ({ listaConta: payersOf(customer).accounts.map(wireAccount) })),

  answer(getHelpText, async ({ body, bank }) => {
    const title = DOCUMENTS[body.codigoIdentificadorAjuda];
    if (!title) throw refuse(404, 'Documento não encontrado');
    // "Manual de assistências: Kov Família" ends with "Família", so that plan's services are
    // listed. The fallback covers a find without a match.
    const { listaServico } = PLANS.find(({ textoPlano }) => title.endsWith(textoPlano)) ?? PLANS[0];
    const facts = listaServico.map((each) => ({
      label: each.textoServico,
      value: `até ${each.quantidadeAcionamentoAno} vezes por ano`,
    }));
    return { textoAjuda: await drawPdf({ title, issuedAt: bank.clock.now(), blocks: [{ facts }] }) };
  }),
  answer(getPdfProposalService, async ({ body, bank, customer }) => {
    // The number is the id that hiring returned for the policy.
    const { id, plan, starts, holder } = findPolicy(bank, customer, body.numeroProposta);
    const facts = [
      { label: 'Segurado', value: holder.name },
      { label: 'Plano', value: plan },
    ];
    return { conteudo: await drawPdf({ title: `Proposta ${id}`, issuedAt: starts, blocks: [{ facts }] }) };
  }),
  answer(getContactsList, () => ({ textoModelo: JSON.stringify(CHANNELS) })),

  answer(
    includeInsuranceContract,
    ({ body, bank, customer }) => {
      const plan = findPlan(body);
      // A set of question numbers is enough here, since the checks ask only whether a question was
      // answered, not how.
      const replied = new Set(body.listaResposta.map(({ numeroQuestaoRegra }) => numeroQuestaoRegra));
      const rules = RULES[plan.codigoTipoPlano];
      // Optional rules pass unanswered. A driver who answers 2 but not 3 leaves the order
      // incomplete.
      const isComplete = rules.every(({ numero, obrigatoria }) => obrigatoria === 'N' || replied.has(numero));
      // An answer to question 1 in an order for the driver's plan is refused here, which catches
      // answers left over from another plan.
      if ([...replied].some((numero) => !rules.some((rule) => rule.numero === numero)))
        throw refuse(422, 'Este plano não faz uma das perguntas respondidas');
      // For a family plan the property type is checked as well; without it the order is refused
      // even when the questions are complete.
      if (!isComplete || (plan.codigoTipoPlano === 'FAMILIA' && !body.imovel?.codigoTipoImovel))
        throw refuse(422, 'Faltam respostas para contratar este plano');
      // Comes after all the checks, so an order refused by them leaves no policy behind. The
      // plan's name goes into insures because the list of plans looks there to see what the
      // customer already holds.
      const { id } = issuePolicy(bank, customer, {
        group: 'protecao',
        insures: [plan.textoPlano],
        plan: plan.textoPlano,
        coverages: [],
        assistances: plan.listaServico.map(({ textoServico }) => textoServico),
        premiums: Array(MONTHS).fill(plan.price),
        payer: findPayer(customer, { card: body.numeroPlastico, account: body.numeroConta }),
      });
      // The app carries this number to the hired screen, which uses it to ask for the proposal's
      // PDF.
      return { numeroProposta: id };
    },
    { fields: { codigoFormaPagamento: ANY } },
  ),
];

/**
 * Opens the sale by the same route name the tests use, and names the same pilot that the plans
 * screen checks.
 */
export const menu: MenuEntry[] = [
  {
    group: 'Seguros',
    place: 40,
    text: 'Plano de proteção',
    description: 'Assistência para a casa e o carro',
    screen: 'ProtectionInsuranceQuote',
    kinds: ['PF'],
    pilot: 'CONTRATACAO_KOV_PROTECAO',
  },
];
