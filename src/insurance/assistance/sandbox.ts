/*
 * Plays the insurer's part for assistance in the sandbox. A service is identified by its position
 * in the policy's list of assistances, and `findService` matches the name there with a description
 * in `SERVICES`. Loading a service returns its questions and balance, and confirming one checks
 * cover, uses and time again before a request is added. The questionnaires must form paths that
 * `goForward` can follow: one starting question, and next ids that exist in the same list.
 */
import { ANY, type Answer, answer, type Policy, refuse } from '@/sandbox';
import { visitedPlace } from '../endorsements/data/sandbox';
import { checkCover, findPolicy } from '../policies/sandbox';
import { type Attendance, RequestType } from '../requests/records';
import { addRequest, checkVisit, type InsuranceRequest, isOffered, momentOf, secondsAfter, usesOf } from '../requests/sandbox';
import { confirmAssistanceActivation, getServiceDetailsData, getVehicleModels } from './operations';
import { ASSISTANCE_SCHEDULING_TYPE, type AssistanceQuestion, type ServiceDetails } from './records';

interface Service {
  /** The service model. Without it, customers contact the insurer. */
  model?: string;
  text: string;
  /** How often it can be used. Defaults to any number of times. */
  uses?: number;
  /**
   * Has to include every question that an option leads to. An unknown next id ends the path early.
   */
  questions?: AssistanceQuestion[];
  redirect?: ServiceDetails['redirect'];
}

/**
 * All options lead to the same next question. Their ids are derived from the question's: for
 * question 2, "Sim" gets 20 and "Não" 21. With more than ten options, ids would run into those of
 * the next question.
 */
const choice = (id: number, title: string, next: number | undefined, ...options: string[]): AssistanceQuestion => ({
  perguntaId: id,
  descricaoPergunta: title,
  tipoPergunta: 'FORM_TYPE_MULTIPLE_CHOICES',
  respostas: options.map((label, place) => ({
    respostaId: id * 10 + place,
    descricaoResposta: label,
    ordemResposta: place + 1,
    razaoResposta: label,
    proximaPerguntaId: next,
  })),
});
/**
 * The title becomes the only option, which holds the id and the next question for the typed
 * answer. Question 3 gets the option 30, which leads to 4.
 */
const typed = (
  id: number,
  title: string,
  next: number | undefined,
  tipoPergunta: AssistanceQuestion['tipoPergunta'],
  ...campos: NonNullable<AssistanceQuestion['campos']>
): AssistanceQuestion => ({ ...choice(id, title, next, title), tipoPergunta, campos });

/** The insurer already knows this place, so the question is answered automatically. */
const insuredPlace = (next: number): AssistanceQuestion => ({
  ...choice(90, 'Local do atendimento', next, 'Endereço do seguro'),
  perguntaPreparacao: true,
});
/**
 * Ends the questionnaire, since no question follows. Its label is one of the optional ones, so
 * customers can go on without typing anything.
 */
const notes = typed(9, 'Algo que ajude a chegar até você?', undefined, 'FORM_TYPE_TEXT', {
  nome: 'pontoref',
  rotulo: 'Ponto de referência',
});

/**
 * This model is not unlimited, so services that use it need `uses`. Without a balance,
 * `getServiceDetailsData` throws.
 */
const HOME_MODEL = 'ASSISTENCIA_MODELO_000002';
/**
 * Questions 2 to 4, shared by the services for vehicles. Each service puts its own question 1 in
 * front, leading to 2. The field `marca` has no options here because `withBrands` adds them from a
 * separate request.
 */
const road: AssistanceQuestion[] = [
  typed(
    2,
    'Qual é o veículo?',
    3,
    'FORM_TYPE_TEXT_AND_PICKER',
    { nome: 'marca', rotulo: 'Marca' },
    { nome: 'modelo', rotulo: 'Modelo' },
  ),
  typed(3, 'Quantas pessoas estão com você?', 4, 'FORM_TYPE_TEXT_ONLY_NUMBER', { nome: 'pessoas', rotulo: 'Pessoas' }),
  typed(
    4,
    'Onde está o veículo?',
    undefined,
    'FORM_TYPE_TEXT_NUMBER',
    { nome: 'rua', rotulo: 'Rua ou rodovia' },
    { nome: 'numero', rotulo: 'Número ou quilômetro' },
    { nome: 'cidade', rotulo: 'Cidade' },
    { nome: 'cep', rotulo: 'CEP (opcional)' },
    { nome: 'pontoref', rotulo: 'Ponto de referência' },
  ),
];

/**
 * Leaves out the model and the uses, which differ between the two entries that spread it.
 */
const tow: Service = {
  text: 'Leva o veículo parado até a oficina.',
  questions: [choice(1, 'Por que o veículo parou?', 2, 'Pane', 'Acidente', 'Falta de combustível'), ...road],
};

/** Keyed by the beginning of the service's name. All other services are requested by phone. */
const SERVICES: Record<string, Service> = {
  Chaveiro: {
    model: HOME_MODEL,
    text: 'Abre a porta e troca a fechadura, se a chave se perder ou quebrar.',
    uses: 3,
    questions: [
      choice(1, 'O que aconteceu?', 90, 'Perdi a chave', 'A chave quebrou na fechadura', 'A fechadura não abre'),
      insuredPlace(2),
      choice(2, 'Há uma criança ou um animal preso?', 9, 'Sim', 'Não'),
      notes,
    ],
  },
  Encanador: {
    model: HOME_MODEL,
    text: 'Conserta vazamentos e entupimentos.',
    uses: 2,
    questions: [
      {
        ...choice(1, 'Onde está o problema?', 90, 'Cozinha', 'Banheiro', 'Área de serviço', 'Jardim'),
        multiplasRespostas: true,
        razaoPergunta: 'Vazamento ou entupimento',
      },
      insuredPlace(9),
      notes,
    ],
  },
  Eletricista: {
    model: HOME_MODEL,
    text: 'Resolve panes elétricas no imóvel do seguro.',
    uses: 2,
    questions: [
      choice(1, 'O que aconteceu?', 90, 'Falta luz em tudo', 'Falta luz em uma parte', 'Uma tomada queimou'),
      insuredPlace(9),
      notes,
    ],
  },
  // For insured cars, only the distance is limited: "Guincho: 200 km".
  'Guincho:': { ...tow, model: 'ASSISTENCIA_MODELO_000004_ILIMITADO' },
  Guincho: { ...tow, model: 'ASSISTENCIA_MODELO_000004', uses: 4 },
  'Troca de pneu': {
    model: 'ASSISTENCIA_MODELO_000005',
    text: 'Põe o estepe no lugar do pneu furado.',
    uses: 4,
    questions: [choice(1, 'Você tem estepe?', 2, 'Tenho', 'Não tenho'), ...road],
  },
  'Consulta por vídeo': {
    model: 'ASSISTENCIA_MODELO_000009_SERVICO_REDIRECT',
    text: 'Fale com um clínico geral, a qualquer hora.',
    redirect: { tipo: 'redirect', destino: 'https://www.kovara.com.br/consulta-por-video' },
  },
};
/**
 * Without a model, the response gets the code for contacting the insurer, and a confirmation is
 * refused.
 */
const BY_PHONE: Service = { text: 'A seguradora cuida de tudo com você, a qualquer hora, pelo telefone.' };

const AT_THE_DENTIST: Service = { text: 'Você escolhe um dentista credenciado, e marca a consulta direto com ele.' };

function findService({ assistances, group }: Policy, id: number): Service & { name: string } {
  // Ids count from 1, so id 1 is the first assistance in the policy. An id of 0 or one beyond the
  // end finds no name and is refused.
  const name = assistances[id - 1];
  if (!name) throw refuse(404, 'Assistência não encontrada');
  // The first match wins, so "Guincho:" has to stay before "Guincho" in `SERVICES`. The name
  // "Guincho: 200 km" begins with both, and would otherwise be limited to 4 uses.
  const [, service] = Object.entries(SERVICES).find(([start]) => name.startsWith(start)) ?? [];
  return { name, ...(service ?? (group === 'dental' ? AT_THE_DENTIST : BY_PHONE)) };
}

/** For immediate requests, it takes seconds until someone is on the way. Visits start and end at the chosen times. */
function stepsOf(isVisit: boolean): InsuranceRequest['steps'] {
  // Returns a function, because the time depends on the request. With an attendance, the step ends
  // at that edge of the chosen period, otherwise after the given number of seconds.
  const at =
    (edge: 'inicio' | 'fim', seconds: number) =>
    (from: Date, { attendance }: InsuranceRequest) =>
      attendance ? momentOf(attendance, edge) : secondsAfter(seconds)(from);
  // An immediate request passes the provider step after 8 seconds and the final one after 120. A
  // visit passes them at the start and the end of its period.
  return [
    { tipo: 'event', titulo: 'Pedido recebido', state: 'RECEBIDO' },
    {
      tipo: 'provider',
      titulo: 'Prestador a caminho',
      detalhe: { tipo: 'PRESTADOR', nome: 'Davi Moura', telefone: '61987650001' },
      state: isVisit ? 'AGENDADO' : 'RECEBIDO',
      ends: at('inicio', 8),
    },
    { tipo: 'final', titulo: 'Atendimento concluído', state: 'A_CAMINHO', ends: at('fim', 120) },
  ];
}

export const answers: Answer[] = [
  answer(getServiceDetailsData, ({ body, bank, customer }) => {
    const policy = findPolicy(bank, customer, body.proposalId);
    checkCover(policy, bank.clock.now());
    // This id is filled into the path of the operation, so it is converted to a number before it
    // serves as a position.
    const serviceId = Number(body.serviceId);
    const { name, model, text, uses, questions, redirect } = findService(policy, serviceId);
    const used = usesOf(customer, policy, serviceId);
    const address = visitedPlace(customer, policy);
    // With 3 uses, a customer who has used 2 still gets the questions and a balance of 2 of 3.
    // After the third, `errorCode` is set and `getServiceDetailsData` throws it. A service without
    // `uses` has no balance, which passes only for unlimited models and those not requested in the
    // app. The name is cut at the colon, so "Guincho: 200 km" is shown as "Guincho".
    return {
      fluxo: { nome: name.split(':')[0], descricao: text, codigo: model ?? 'ASSISTENCIA_MODELO_000000' },
      questionario: questions,
      redirect,
      errorCode: uses !== undefined && used >= uses ? 'Saldo insuficiente' : undefined,
      saldoAssistenciaOutput: uses === undefined ? undefined : { quantidadeUtilizada: used, quantidadeTotal: uses },
      codObjetoSegurado: `OBJ${policy.id}`,
      nome: policy.people?.join(', ') ?? policy.holder.name,
      cpfCnpj: policy.holder.document,
      endereco: [address.logradouro, address.numero, address.cidade].filter(Boolean).join(', '),
      apoliceId: policy.id,
      numeroContrato: String(policy.id),
    };
  }),
  answer(getVehicleModels, () => ({ marcas: ['Aurantia', 'Boreal', 'Cirro', 'Outra marca'] })),
  answer(
    confirmAssistanceActivation,
    ({ body, bank, customer }) => {
      const policy = findPolicy(bank, customer, body.propostaId);
      checkCover(policy, bank.clock.now());
      // A service without a limit gets infinity, so the comparison below never refuses it for its
      // uses.
      const { name, model, uses = Number.POSITIVE_INFINITY } = findService(policy, body.servicoId);
      // Checked again here, since the last use may have been spent after the service was loaded.
      if (!model || usesOf(customer, policy, body.servicoId) >= uses) throw refuse(422, 'Este serviço não pode ser pedido agora');
      const attendance =
        body.tipoAtendimento === ASSISTANCE_SCHEDULING_TYPE
          ? ({ data: body.data, periodo: body.periodo } as Attendance)
          : undefined;
      // Returns before `addRequest`, so no request is recorded for a time that isn't offered. The
      // operation's `read` turns this code into an error that asks for another time.
      if (attendance && !isOffered(bank, attendance)) return { codigo: 'FORA_PERIODO_PERMITIDO' };
      if (attendance) checkVisit(policy, attendance);
      const request = addRequest(bank, customer, {
        type: RequestType.SERVICE,
        policy,
        title: name.split(':')[0],
        about: attendance ? `${attendance.data} ${attendance.periodo.inicio}` : 'agora',
        steps: stepsOf(attendance !== undefined),
        end: 'CONCLUIDO',
        serviceId: body.servicoId,
        attendance,
      });
      // The protocol must not be empty, or `read` would report an unknown outcome for a request
      // that was made.
      return { protocolo: request.protocol, solicitacaoId: request.id };
    },
    { fields: { apoliceId: ANY, codObjetoSegurado: ANY, respostas: ANY, contato: ANY } },
  ),
];
