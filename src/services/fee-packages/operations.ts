import { gateway, mayFindNothing, needed, telling } from '@/core/request';

/** A type of service for which the bank charges fees, for example withdrawals. */
export interface FeeGroup {
  numeroSequencialGrupoTarifa: number;
  /** The first name is used for persons, the second for companies. */
  nomeGrupoTarifa?: string;
  textoResumidoGrupoTarifa?: string;
  /** The number of uses per month. 9999 or more means that there is no limit. */
  quantidadeLimiteGrupo: number;
}

/** Of the current package, the bank only sends the code. */
export interface Packages {
  codigoPackageAtual: number;
  codigoPackageAgendado: number;
  /** Empty if no other package is scheduled. */
  nomePackageAgendado: string;
  /** "DD.MM.YYYY" */
  dataInicioValidadePackageAgendado?: string;
  valorMensalidadePackageAgendado?: number;
  diaDebitoPackageAgendado?: number;
  dataAdesaoPackageAgendado?: string;
}

export interface OfferedPackage {
  codigoPackage: number;
  nomePackage: string;
  /** In reais per month. */
  valorMensalidadePackage: number;
}

/** What the customer needs from a package. */
export interface Allowance {
  codigoGrupo: number;
  codigoPackageGrupo: number;
  nomeGrupo: string;
  quantidadeLimiteGrupo: number;
}

/** The indicators are "S" or "N". */
export interface Pending {
  indicadorAlteracaoPendente: string;
  indicadorCancelamentoPendente: string;
}

interface Contracting {
  codigoPackage: number;
  diaDebito: number;
}
export interface Joined {
  /** The lines of the contract. */
  term: string[];
}
interface WireJoined {
  textoF: { linha?: string }[];
}

interface List<T> {
  listaOcorrencia?: T[];
}
interface Offers {
  listaAdesaoPacote?: OfferedPackage[];
}

const rows = { read: <T>({ listaOcorrencia = [] }: List<T>): T[] => listaOcorrencia } as const;
const offers = { read: ({ listaAdesaoPacote = [] }: Offers) => listaAdesaoPacote } as const;
const joining = {
  signed: true,
  read: ({ textoF }: WireJoined): Joined => ({ term: needed(textoF).map(({ linha = '' }) => linha) }),
} as const;
/** The answer has no useful content. */
const silent = { mayBeEmpty: true };

/** The operations that both systems have, with similar paths. */
function packagesOf({ post }: ReturnType<typeof gateway>, channel = '') {
  return {
    findPackages: post<{ codigoCliente: 0 }, Packages>(
      `v2/consultarPacoteServicosAtualAgendado/${channel}consultar-pacoteServicos-atual-agendado`,
      telling('codigoPackageAtual'),
    ),
    findPending: post<void, Pending>(`v2/consultarPendenciaPacoteServicos/${channel}consultar-pendencia-pacote-servicos`),
    listGroups: post<{ codigoPackageServico: number }, FeeGroup[], List<FeeGroup>>(
      `v1/listarGrupoTarifasPacote/${channel}listarGrupoTarifasPacote`,
      rows,
    ),
    listAllGroups: post<void, FeeGroup[], List<FeeGroup>>(`v1/listaGrupoTarifas/${channel}listarGrupoTodos`, rows),
    listClauses: post<void, Clause[], List<Clause>>(`v1/listaClausulas/${channel}listarTermoPacoteTfa`, rows),
    /** Special offers for this customer, shown before all other packages. */
    listOffers: post<void, OfferedPackage[], Offers>(`v5/listarPacotes/${channel}listar-pacotes-servico-disponiveis`, offers),
    search: post<{ listaFranquias: Allowance[] }, OfferedPackage[], Offers>(
      `v5/listarPacotes/${channel}pesquisar-pacotes`,
      offers,
    ),
    /** The price of the package's services if they were paid individually. */
    findSavings: post<{ codigoPackageServico: number }, { valorTotalFranquias: number }>(
      `v1/calcularValorTotalFranquiasTarifas/${channel}calculaValorFranquias`,
    ),
    changeScheduledDay: post<{
      codigoPacoteAgendado: number;
      diaDebitoPacoteAgendadoAnterior?: number;
      diaDebitoPacoteAgendadoNovo: number;
      dataAdesaoPacoteAgendado?: string;
    }>(`v1/alterarAgendado/${channel}alterarDiaDebitoAgendado`, silent),
    changeDay: post<Contracting>(`v1/alterarDiaDebitoPacoteServico/${channel}alterar-dia-debito-pacote-servico`, silent),
  };
}

export interface Clause {
  textoDescricaoObservacao: string;
}

const people = gateway('tfa-pacote-servicos');
const companies = gateway('tfa-pacotes-servicos-pj');
const CHANNEL = 'QEL_PESSOA_FISICA_AGENCIA_CONTA/';

interface Scheduled {
  codigoPackageAgendado: number;
}

export const servicePackages = {
  ...packagesOf(people, CHANNEL),
  listAllOffers: people.post<void, OfferedPackage[], Offers>(
    `v5/listarPacotes/${CHANNEL}listar-pacotes-servico-disponiveis-agencia-conta`,
    offers,
  ),
  /** This also cancels a package, by changing to the free one. */
  joinPackage: people.post<Contracting, Joined, WireJoined>('v1/gri8en/adesaoCancelamento', joining),
  /** Only checks if the package can be cancelled. */
  queryCancellation: people.post<Contracting>('v1/gri8en/adesaoCancelamentoConsulta', mayFindNothing),
  cancelScheduled: people.post<Scheduled>(`v1/cancelarAgendamentoPacoteServicos/${CHANNEL}cancelar-agendamento-pacote-servicos`, {
    ...silent,
    signed: true,
  }),
};

export const benefitBaskets = {
  ...packagesOf(companies),
  listAllOffers: companies.post<void, OfferedPackage[], Offers>(
    'v6/listarPacotes/listar-pacotes-servico-disponiveis-agencia-conta',
    offers,
  ),
  joinPackage: companies.post<Contracting, Joined, WireJoined>('v2/gri8en/adesaoCancelamento', joining),
  // The system for companies doesn't have this operation.
  queryCancellation: people.post<Contracting>('v2/gri8en/adesaoCancelamentoConsulta', mayFindNothing),
  /** This needs no password, but the header must exist. */
  cancelScheduled: companies.post<Scheduled>('v1/cancelarAgendamentoPacoteServicos/cancelar-agendamento', {
    ...silent,
    headers: { 'X-QOR-AUTH-CREDENTIAL': '' },
  }),
};

/** Whether the user who is logged in can change the company's package: "S" or "N". */
export const findPowers = companies.post<void, { indicadorPoderes: string }>(
  'v1/verificarPoderesChavePessoaJuridica/verificar-poderes-chave-pessoa-juridica',
);

/** Creates a file with the contract for a company. Both the text and the file are in Base64. */
const drawTerm = (type: string) =>
  companies.post<{ term: string }, string, { arquivoBase64: string }>(`v1/termo-pacote/${type}`, {
    headers: { 'X-QOR-CONTEUDO-TERMO': '{term}' },
    read: ({ arquivoBase64 }) => arquivoBase64,
  });
export const termFiles = { png: drawTerm('png'), pdf: drawTerm('pdf') };
