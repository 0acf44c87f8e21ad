/**
 * Describes the insurer's messages under their own field names. These are types only, so nothing
 * here checks an answer at run time. The two codes of PlanKey run through it all: plans arrive
 * with them, and requests and orders send them back.
 */
export interface PlanKey {
  codigoModalidade: number;
  codigoItemModalidade: number;
}

export interface WireService {
  codigoServico: number;
  textoServico: string;
  textoDescricaoServico: string;
  /**
   * When absent, the plans screen shows 0 uses.
   */
  quantidadeAcionamentoAno?: number;
}

export interface WirePlan extends PlanKey {
  textoPlano: string;
  /** Each type has its own manual and terms. */
  codigoTipoPlano: string;
  dataInicioVigencia: string;
  dataFimVigencia: string;
  quantidadeMes: number;
  valorMensal: number;
  listaServico: WireService[];
}

/**
 * A plan without questions may leave out all three lists; mapQuestionRules then returns an empty
 * array.
 */
export interface WireQuestionRules {
  listaRegraQuestao?: { numeroQuestaoRegra: number; indicadorObrigatoriedadeRegra: string; codigoDominioQuestaoRegra: number }[];
  listaQuestao?: { numeroQuestao: number; textoNomeQuestao: string }[];
  listaDominio?: { codigoDominio: number; codigoItemDominio: string; textoItemDominio: string }[];
}

interface PropertyOption {
  codigo: string;
  texto: string;
}

export interface WirePropertyLists {
  listaOpcao: PropertyOption[];
  listaTipoImovel: PropertyOption[];
  listaTipoUso: PropertyOption[];
}

export interface ProtectionOrder extends PlanKey {
  listaResposta: { numeroQuestaoRegra: number; codigoItemDominio: string }[];
  /**
   * Sent for family plans only.
   */
  imovel?: { codigoOpcao: string; codigoTipoImovel: string; codigoTipoUso: string };
  codigoFormaPagamento: number;
  /**
   * Filled in from the chosen source, as is numeroConta below: a card gives this one, an account
   * the other.
   */
  numeroPlastico?: string;
  numeroConta?: number;
}
