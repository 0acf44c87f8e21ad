/** Loans for new and used vehicles by segment, and their renewal, trade-in and portability. */
export const VehicleLineCodes = {
  KOV_CREDITO_VEICULO_FUNCI: 2801,
  KOV_CREDITO_VEICULO: 2802,
  KOV_CRED_VEICULO_PRIVATE_VELMAR: 2803,
  KOV_CREDITO_VEICULO_USADO: 2804,
  KOV_CRED_VEIC_USADO_PRIVATE_VELMAR: 2805,
  KOV_CREDITO_VEICULO_RENOVACAO: 2806,
  KOV_CRED_VEIC_TROCA_COM_TROCO: 2807,
  KOV_CRED_VEIC_FUNCI_PORTABILIDADE: 2808,
  KOV_CRED_VEICULO_PORTABILIDADE: 2809,
  KOV_CRED_VEIC_P_V_PORTABILIDADE: 2810,
  KOV_CRED_VEIC_USADO_PORTAB: 2811,
  KOV_CRED_VEICULO_PROPRIO: 2812,
} as const;

/** Values of `codigoLinhaCredito`. `registry.ts` describes the lines. */
export const CreditLineCodes = {
  ...VehicleLineCodes,
  CAPITAL_DE_GIRO: 1571,
  ANTECIPACAO_DE_ORDEM: 1580,
  ANTECIPE_NC: 2095,
  ANTECIPE_POUPADOR: 2096,
  /** Advances the yearly withdrawals from the FGTS fund. */
  ANTECIPE: 2097,
  ANTECIPE_IRPF: 2098,
  ANTECIPE_DECIMO: 3100,
  /** Loans secured by investments. The bank also calls them CGIP. */
  ESTRUTURADO: 2102,
  FINANCIAMENTO_IMOBILIARIO: 2200,
  CUSTEIO_RURAL: 2300,
  CEDULA_RURAL: 2301,
  ACESSIBILIDADE: 2306,
  ACESSIBILIDADE_2: 2307,
  CREDITO_ENERGIA_RENOVAVEL: 2308,
  CREDITO_MOBILIDADE: 2309,
  CREDITO_SOLENTA: 2310,
  CREDITO_REFORMA: 2311,
  CREDITO_CONSIGNADO_INSS_NAO_CORRENTISTA: 2880,
  RENOVACAO_CONSIGNADO: 2881,
  /** For everyone whose instalments are deducted from a salary or benefit. `numeroConvenio` says who pays it. */
  CREDITO_CONSIGNADO: 2882,
  CONSIG_PORTABILIDADE: 2887,
  RENOVE_NC: 2976,
  CREDITO_AUTOMATICO_NC: 2977,
  CREDITO_AUTOMATICO_FUNCI: 2987,
  RENOVACAO_FUNCI: 2988,
  RENOVACAO: 2996,
  CREDITO_AUTOMATICO: 2997,
} as const;

/** Values of `numeroConvenio`: who pays the customer's salary or benefit. 0 means no payroll deduction. */
export const PayrollCovenants = {
  CREDITO_CONSIGNADO_INSS: 1640,
  CREDITO_CONSIGNADO_MPDG: 1078,
  CREDITO_CONSIGNADO_EXERCITO: 14661,
} as const;

/** Values of `codigoTipoCredito`. */
export const CreditType = { NOVO: 1, RENOVACAO: 2, PARCELE: 3, ANTECIPE: 4, ENERGIAS_RENOVAVEIS: 5 } as const;

/** Values of `codigoTipoCarencia`: the part of the first due date that the customer can choose. */
export const GracePeriodType = { DD: 1, MM_AAAA: 2, DD_MM_AAAA: 3 } as const;

/** Values of `codigoTipoCobranca`. */
export const CollectionForm = { DEBITO_EM_CONTA: 1, CONSIGNACAO: 2 } as const;

export const CreditPilots = {
  RENOVACAO_FUNCI: 'CDC_NOVA_RENOVACAO',
  NOVO_ANTECIPE: 'CDC_NOVA_ANTECIPACAO',
  PILOT_CDC_ARQ_3: 'CDC_CLOUD_NOVA_JORNADA',
  NOVA_IRPF: 'CDC_NOVA_IRPF',
  NOVA_FGTS: 'CDC_NOVA_FGTS',
  NOVA_DECIMO: 'CDC_NOVA_DECIMO',
  NOVA_PORTABILIDADE: 'CDC_NOVA_PORTABILIDADE',
  NOVA_OP_IRPF: 'CDC_NOVA_OP_IRPF',
  NOVO_VEICULO: 'CDC_PVE_NOVO_VEICULO',
  CASHBACK_CREDITO_PESSOAL: 'CDC_CASHBACK_CREDITO_PESSOAL',
  CASHBACK_CREDITO_PESSOAL_ARQ3: 'CDC_CASHBACK_CREDITO_PESSOAL_ARQ3',
  ACESSIBILIDADE: 'CDC_ACESSIBILIDADE',
  CENTRAL_OFERTAS: 'CDC_CENTRAL_OFERTAS',
} as const;
