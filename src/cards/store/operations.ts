import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { checkEffect, type Effect, having, service } from '@/core/request';

/** A card as the bank sends it. The indicators are "S" or "N", and most say whether an option is available for the card. */
export interface CardRecord {
  /** The card's full number, as a number or a text. */
  numeroPlastico: string | number;
  quatroUltimosDigitosCartao?: string;
  nomePersonalizadoPortador?: string;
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
  /** "1.234,56". Undefined for debit cards, and for some credit cards. */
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
  codigoEstadoFatura: string;
  /** "Fatura aberta" */
  descricaoVencimentoFatura: string;
  /** "Vence em 10/01" */
  descricaoDiaVencimentoFatura: string;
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

const centre = service('ServicoCentralCartoes');

/** Only some of the bank's answers have this root. */
export type Rooted<A> = A & { centralCartoesV2?: A };
const withoutRoot = <A>(answer: Rooted<A>): A => answer.centralCartoesV2 ?? answer;

/** For questions: an empty answer is a failure, and doesn't mean that there is nothing. */
export function contentOf<A extends object>(answer: Rooted<A>): A {
  if (Object.keys(answer).length === 0) throw new KovError(GENERAL_ERROR_MESSAGE);
  return withoutRoot(answer);
}

/** Without `contasCartao` the customer has no card. */
export const requestCardData = centre.post<void, CardData, Rooted<CardData>>('dadosCentralCartoes', { read: contentOf });

const confirmed = having('indicadorEfetivacaoTransacao');

/** Declares a request that changes a card, for `commandCards`. */
export const cardChange = <Q>(name: string, refusal?: string) =>
  centre.post<Q, Effect, Rooted<Effect>>(name, {
    changes: true,
    check: (answer) => checkEffect(answer, refusal),
    read: (answer) => confirmed.read(withoutRoot(answer)),
  });

/** Declares a request that changes a setting, which the bank accepts without saying anything. */
export const cardSetting = <Q>(name: string) =>
  centre.post<Q, Effect, Rooted<Effect>>(name, { mayBeEmpty: true, read: withoutRoot });

export interface CardKey {
  numeroContaCartao: string;
  numeroPlastico: string;
}

export const requestCardTemporaryBlock = cardSetting<CardKey>('bloquearCartao');
export const requestCardUnblock = cardSetting<CardKey>('desbloquearCartao');
export const requestEnableCardForWorldWideUse = cardSetting<CardKey & { codigoModalidade: string }>('habilitarUsoExterior');
export const requestDisableCardForWordWideUse = cardSetting<CardKey & { codigoModalidade: string }>('desabilitarUsoExterior');
export const requestModifyOptionAutomaticDebit = cardSetting<CardKey & { indicadorDebitoContaCorrente: string }>(
  'alterarDebitoAutomatico',
);
