import { service } from '@/core/request';

/** A card as the bank sends it. The indicators are "S" or "N", and most say whether an option is available for the card. */
export interface CardRecord {
  /** The card's full number. */
  numeroPlastico: string | number;
  quatroUltimosDigitosCartao?: string;
  nomePortador?: string;
  numeroSequencialTitularidadePortador?: number;
  codigoModalidadeCartao: number;
  codigoSubModalidade?: number;
  nomeSubModalidade?: string;
  codigoPrefixoAgencia?: number;
  /** One of `CardBrand`. */
  siglaMarca?: number;
  bandeiraCartao?: string;
  /** One of `CardKindCode`. */
  codigoTipoClassificacaoCartao?: number;
  /** A path on the gateway's host. */
  urlDaImagemCartao?: string;
  nomeApelidoCartaoVirtual?: string;
  codigoVerificadorValidadeCartao?: string;
  /** This and the next four fields exist only for virtual cards. "DD.MM.YYYY" */
  dataValidadePlastico?: string;
  valorMaximoTransacao?: string;
  quantidadeLimiteTransacao?: number;
  indicadorCartaoRecorrente?: string;
  dataBasePeriodicidade?: number | string;
  diaVencimentoConta?: number;
  /** Of the last invoice that has closed, even if it is paid. "YYYY-MM-DD" */
  dataVencimentoUltimaFatura?: string;
  /** "1.234,56". Undefined for debit cards. */
  valorLimiteCartao?: string;
  valorLimiteUtilizado?: string;
  valorLimiteDisponivel?: string;
  /** Any value except 0 means on. */
  codigoEstadoIndicadorSemContato?: number;
  indicadorBloqueioProvisorio?: string;
  /** Read it with `abroadState`. */
  indicadorHabilitacaoExterior?: string;
  /** "S" if the invoice is sent on paper. */
  indicadorEmissaoExtratoFatura?: string;
  /** One of `InvoiceDeliveryKind`. */
  codigoTipoServicoEnvio?: number;
  /** "S" if the invoice is debited automatically. */
  indicadorDebitoContaCorrente?: string;
  /** True if the automatic debit can include additional permissions. */
  indicadorNovoOpcaoDebitoContaCorrente?: boolean;
  /** The card has arrived, but isn't activated yet. */
  indicadorPendenciaLiberacao?: string;
  indicadorDebitoAutomatico?: string;
  indicadorSegundaViaCartao?: string;
  indicadorPagarFatura?: string;
  indicadorPagarComCelular?: string;
  indicadorUpgradeCartao?: string;
  indicadorRastrearEnvioCartao?: string;
  indicadorParcelamentoFatura?: string;
  indicadorReceberFaturaPorEmail?: string;
  indicadorPagamentoQRCode?: string;
  indicadorContestarCompras?: string;
  indicadorCartaoPersonalizado?: string;
  indicadorCartaoAdicional?: string;
}

/** The next invoice to pay. */
export interface InvoiceSummary {
  /** "1.234,56" */
  valorSaldoFatura?: string;
  codigoEstadoFatura?: string;
  /** "Fatura aberta" */
  descricaoVencimentoFatura?: string;
  /** "Vence em 10/01" */
  descricaoDiaVencimentoFatura?: string;
}

export interface CardAccountRecord {
  numeroContaCartao: number;
  nomeModalidade?: string;
  nomeComercial?: string;
  nomeSegmentoBandeira?: string;
  /** The brand's logo in Base64. */
  imgBandeira?: string;
  codigoProduto?: number;
  infoFatura?: InvoiceSummary;
  cartoesPrincipais?: CardRecord[];
  cartoesVirtuais?: CardRecord[];
  cartoesDigitais?: CardRecord[];
}

export interface CardData {
  contasCartao?: CardAccountRecord[];
  /** The limit shared by all cards, in reais. */
  limiteUnico?: number;
  limiteUnicoDisponivel?: number;
  limiteUnicoUtilizado?: number;
}

/** How the bank reports whether it has made a change. */
export interface Effect {
  indicadorEfetivacaoTransacao?: string;
}

const centre = service('ServicoCentralCartoes');

export const requestCardData = centre.post<void, CardData, { centralCartoesV2?: CardData }>('dadosCentralCartoes', {
  empty: 'Seus cartões estão indisponíveis no momento.',
  read: ({ centralCartoesV2 = {} }) => centralCartoesV2,
});

/** Declares a request that changes a card, for `commandCards`. */
export const cardChange = <Q>(name: string) =>
  centre.post<Q, Effect, { centralCartoesV2?: Effect }>(name, {
    changes: true,
    empty: 'O banco não confirmou a alteração.',
    read: ({ centralCartoesV2 = {} }) => centralCartoesV2,
  });

export interface CardKey {
  numeroContaCartao: string;
  numeroPlastico: string;
}

export const requestCardTemporaryBlock = cardChange<CardKey>('bloquearCartao');
export const requestCardUnblock = cardChange<CardKey>('desbloquearCartao');
export const requestEnableCardForWorldWideUse = cardChange<CardKey & { codigoModalidade: string }>('habilitarUsoExterior');
export const requestDisableCardForWordWideUse = cardChange<CardKey & { codigoModalidade: string }>('desabilitarUsoExterior');
export const requestModifyOptionAutomaticDebit = cardChange<CardKey & { indicadorDebitoContaCorrente: string }>(
  'alterarDebitoAutomatico',
);
