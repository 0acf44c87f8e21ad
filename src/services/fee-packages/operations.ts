import { gateway } from '@/core/request';

/** A kind of service that fees are charged for, such as withdrawals. */
export interface FeeGroup {
  numeroSequencialGrupoTarifa: number;
  /** A person's groups have this name, a company's the short one. */
  nomeGrupoTarifa?: string;
  textoResumidoGrupoTarifa?: string;
  /** Uses a month. From 9999 on there is no limit. */
  quantidadeLimiteGrupo: number;
}

export interface Packages {
  codigoPackageAtual: number;
  nomePackageAtual?: string;
  /** In reais a month. */
  valorMensalidadePackageAtual?: number;
  diaDebitoPackageAtual?: number;
  codigoPackageAgendado?: number;
  /** Empty while no other package is to come. */
  nomePackageAgendado?: string;
  /** "DD.MM.YYYY" */
  dataInicioValidadePackageAgendado?: string;
  valorMensalidadePackageAgendado?: number;
  diaDebitoPackageAgendado?: number;
  dataAdesaoPackageAgendado?: string;
}

export interface OfferedPackage {
  codigoPackage: number;
  nomePackage: string;
  /** In reais a month. */
  valorMensal: number;
}

/** What a customer wants of a package. */
export interface Allowance {
  codigoGrupo: number;
  codigoPackageGrupo: number;
  nomeGrupo: string;
  quantidadeLimiteGrupo: number;
}

/** "S" or "N" */
export interface Pending {
  indicadorAlteracaoPendente?: string;
  indicadorCancelamentoPendente?: string;
}

interface Contracting {
  codigoPackage: number;
  diaDebito: number;
}
export interface Joined {
  /** The contract, line by line. */
  term: string[];
}
interface WireJoined {
  textoF?: { linha?: string }[];
}

interface List<T> {
  listaOcorrencia?: T[];
}
interface Offers {
  listaAdesaoPacote?: OfferedPackage[];
}

const rows = { read: <T>({ listaOcorrencia = [] }: List<T>) => listaOcorrencia };
const offers = { read: ({ listaAdesaoPacote = [] }: Offers) => listaAdesaoPacote };
const joining = {
  signed: true,
  read: ({ textoF = [] }: WireJoined): Joined => ({ term: textoF.map(({ linha = '' }) => linha) }),
};
/** Nobody needs to know more than that it was done. */
const silent = { mayBeEmpty: true };

/** What both systems offer under like paths. */
function packagesOf({ post }: ReturnType<typeof gateway>, channel = '') {
  return {
    findPackages: post<{ codigoCliente: 0 }, Packages>(
      `v2/consultarPacoteServicosAtualAgendado/${channel}consultar-pacoteServicos-atual-agendado`,
    ),
    findPending: post<void, Pending>(`v2/consultarPendenciaPacoteServicos/${channel}consultar-pendencia-pacote-servicos`),
    listGroups: post<{ codigoPackageServico: number }, FeeGroup[], List<FeeGroup>>(
      `v1/listarGrupoTarifasPacote/${channel}listarGrupoTarifasPacote`,
      rows,
    ),
    listAllGroups: post<void, FeeGroup[], List<FeeGroup>>(`v1/listaGrupoTarifas/${channel}listarGrupoTodos`, rows),
    listClauses: post<void, Clause[], List<Clause>>(`v1/listaClausulas/${channel}listarTermoPacoteTfa`, rows),
    /** What is offered to this customer, before all others. */
    listOffers: post<void, OfferedPackage[], Offers>(`v5/listarPacotes/${channel}listar-pacotes-servico-disponiveis`, offers),
    search: post<{ listaFranquias: Allowance[] }, OfferedPackage[], Offers>(
      `v5/listarPacotes/${channel}pesquisar-pacotes`,
      offers,
    ),
    /** What the package's services would cost one by one. */
    findSavings: post<{ codigoPackageServico: number }, { valorTotalFranquias?: number }>(
      `v1/calcularValorTotalFranquiasTarifas/${channel}calculaValorFranquias`,
    ),
    changeScheduledDay: post<{
      codigoPacoteAgendado?: number;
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
  codigoPackageAgendado?: number;
}

export const servicePackages = {
  ...packagesOf(people, CHANNEL),
  listAllOffers: people.post<void, OfferedPackage[], Offers>(
    `v5/listarPacotes/${CHANNEL}listar-pacotes-servico-disponiveis-agencia-conta`,
    offers,
  ),
  /** Who cancels a package joins the free one. */
  joinPackage: people.post<Contracting, Joined, WireJoined>('v1/gri8en/adesaoCancelamento', joining),
  /** Asks whether the package may be cancelled, and does nothing. */
  queryCancellation: people.post<Contracting>('v1/gri8en/adesaoCancelamentoConsulta'),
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
  // The companies' system has none of its own.
  queryCancellation: people.post<Contracting>('v2/gri8en/adesaoCancelamentoConsulta'),
  /** Without a password, but the header must be there. */
  cancelScheduled: companies.post<Scheduled>('v1/cancelarAgendamentoPacoteServicos/cancelar-agendamento', {
    ...silent,
    headers: { 'X-QOR-AUTH-CREDENTIAL': '' },
  }),
};

/** Whether the key that is logged in may change the company's basket: "S" or "N". */
export const findPowers = companies.post<void, { indicadorPoderes?: string }>(
  'v1/verificarPoderesChavePessoaJuridica/verificar-poderes-chave-pessoa-juridica',
);

/** A company's term as a file. Its text travels in Base64, as the file does. */
const drawTerm = (type: string) =>
  companies.post<{ term: string }, string, { arquivoBase64?: string }>(`v1/termo-pacote/${type}`, {
    headers: { 'X-QOR-CONTEUDO-TERMO': '{term}' },
    read: ({ arquivoBase64 = '' }) => arquivoBase64,
  });
export const termFiles = { png: drawTerm('png'), pdf: drawTerm('pdf') };
