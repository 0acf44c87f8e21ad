/**
 * Holds the wording of the FGTS journey and translates the fund's return codes into a title and a
 * text. `obstacleOf` serves both the first query, where the obstacle is part of the result, and
 * the later `check`, where it becomes an error.
 */
export const HEADING = 'Saque aniversário FGTS';

export const FgtsAnticipationStatusCodes = {
  UNKNOWN_ERRO: '0000',
  SEM_AUTORIZACAO_IF: '0007',
  SEM_CONTA_FGTS: '0008',
  SEM_ADESAO_FGTS: '0009',
  OP_NAO_PERMITIDA: '0010',
  SEM_SALDO_DISPONIVEL: '0012',
  DATAS_PREVISAO_NAO_CONFEREM: '0016',
};

const Status = FgtsAnticipationStatusCodes;
/**
 * The type includes undefined, so callers have to allow for a code that isn't listed.
 */
const OBSTACLES: Record<string, { title: string; text: string } | undefined> = {
  [Status.UNKNOWN_ERRO]: { title: 'O FGTS não respondeu', text: 'Tente de novo em alguns minutos.' },
  [Status.SEM_AUTORIZACAO_IF]: {
    title: 'Autorize o Kovara no aplicativo do FGTS',
    text: 'Precisamos da sua autorização para consultar o saldo. Depois, volte aqui.',
  },
  [Status.SEM_CONTA_FGTS]: { title: 'Não encontramos uma conta do FGTS', text: 'A antecipação é para quem tem saldo no fundo.' },
  [Status.SEM_ADESAO_FGTS]: {
    title: 'Escolha o saque aniversário',
    text: 'Faça a adesão no aplicativo do FGTS. Depois, volte aqui.',
  },
  [Status.OP_NAO_PERMITIDA]: {
    title: 'O FGTS não permite antecipar agora',
    text: 'Isso acontece perto do mês do seu aniversário, ou com outra operação em andamento.',
  },
  [Status.SEM_SALDO_DISPONIVEL]: {
    title: 'Você não tem saldo disponível no FGTS',
    text: 'O saldo pode estar bloqueado como garantia de outra antecipação.',
  },
  [Status.DATAS_PREVISAO_NAO_CONFEREM]: {
    title: 'As datas dos seus saques mudaram',
    text: 'Consulte de novo para simular com as datas que o FGTS prevê agora.',
  },
};

/**
 * A missing or unlisted code gives undefined, which callers take as no obstacle. So '0016' leads
 * to the text about changed dates, while a new code has to be added above before customers hear of
 * it. Note that '0000' is listed as an obstacle too.
 */
export const obstacleOf = (code = '') => OBSTACLES[code];

export const MORE_INFORMATION = {
  title: 'Mais informações',
  text: 'Você recebe agora o saque aniversário dos próximos anos.\n\nUma vez por ano, no mês do seu aniversário, o próprio saque paga a parcela. Não há prestação mensal.',
  info: 'A parte do saldo do FGTS que garante a antecipação fica bloqueada até o fim do contrato.',
};

export const NOT_FOR_NON_HOLDERS = 'Fluxo não correntista ainda não foi implementado.';
