import { ANY, answerAnyone, type OpeningRequest, openings } from '@/sandbox';
import { TASK_STATE } from '../../core/codes';
import { TASKS } from '../../core/tasks';
import { findOpeningState, findTimeline, type OpeningState, receiveCompanyKey, TRACKING_STATE } from './operations';

const STEPS = [
  ['Dados e documentos', 'Conte sobre você e a empresa.'],
  ['Análise', 'Conferimos tudo e avisamos por SMS.'],
  ['Senhas e contrato', 'Escolha o pacote, crie as senhas e assine.'],
  ['Conta aberta', 'É só entrar com a chave da empresa. Quem não a tem pode pedir em uma agência.'],
];

function stateOf(request: OpeningRequest) {
  if (request.customer) return TRACKING_STATE.OPENED;
  if (request.states.get(TASKS.COMPANY_ANALYSIS.code) === TASK_STATE.DONE) return TRACKING_STATE.SIGNING;
  return openings.companyFileOf(request).isInAnalysis ? TRACKING_STATE.IN_ANALYSIS : TRACKING_STATE.FILLING;
}

export const answers = [
  answerAnyone(findOpeningState, ({ body, bank, session }): OpeningState => {
    const request = openings.findCompanyRequest(
      bank,
      String(body.numeroCadastroNacPessoasJuridicasCadastroSecretariaReceitaFederal),
    );
    if (!request) return { indicadorExistenciaSolicitacao: 'N' } as OpeningState;
    const { applicant, account, customer } = request;
    // Everybody else has to know the company's key.
    const isOwn = openings.isOpenTo(session, request) && openings.isIdentified(request);
    const state = {
      indicadorExistenciaSolicitacao: 'S',
      indicadorDispositivoLiberado: isOwn && customer ? 'S' : 'N',
      codigoEstadoRastreamento: stateOf(request),
    };
    const opened = {
      numeroProtocoloSolicitacaoConta: String(request.protocol),
      codigoClientePessoaFisica: String(applicant.mci),
      codigoClientePessoaJuridica: String(request.company?.mci),
      nomeClientePessoaFisica: applicant.name,
      codigoDependenciaConta: account.branch.replace('-', ''),
      numeroConta: account.number.replace('-', ''),
    };
    return { ...state, ...(isOwn && opened) } as OpeningState;
  }),
  answerAnyone(receiveCompanyKey, (visit) => ({ chavePJ: openings.requestOf(visit).company?.key ?? '' }), {
    fields: { numeroProtocolo: ANY, mciPF: ANY, mciPJ: ANY },
  }),
  answerAnyone(findTimeline, ({ body }) => ({
    items: STEPS.map(([texto, subtexto], place) => ({ texto, subtexto, selecionado: place === body.indexSelecionado })),
  })),
];
