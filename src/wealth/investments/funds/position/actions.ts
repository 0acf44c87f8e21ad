/*
 * Holds what happens when the customer taps an action of a fund: report the event, fetch or check
 * what the next screen needs, and navigate there. Where something has to be fetched or checked
 * first, a missing result ends the action without navigating.
 */
import { askStatus, passGate } from '@/core/authorisation';
import type { Navigation } from '@/core/navigation';
import { HOST_CENTRALIZADOR } from '@/core/request';
import { onlyDigits } from '@/core/text/characters';
import { run } from '@/journeys/task/run';
import { report } from '../../shared/events';
import { type Fund, type FundDetail, type FundMovement, makeExtractFund, type OfFund } from '../operations';

const LABEL = 'Fund';

export async function openStatement(fund: Fund, navigation: Navigation) {
  report('Iniciou a visualização do extrato', LABEL);
  // The answer brings mesReferencia and perhaps meses, which are spread into the params under the
  // names that the statement screen reads. That screen takes its title from nomeFundo, hence the
  // copy of the short name.
  const period = await run(() => makeExtractFund({ codigoFundo: fund.codigoFundo }));
  if (period) navigation.navigate('ExtractDatailScreen', { fund: { ...fund, nomeFundo: fund.nomeReduzidoFundo }, ...period });
}

export function openCancellation(fund: OfFund, transactions: FundMovement[] | undefined, navigation: Navigation) {
  report('Iniciou cancelamento de movimentação', LABEL);
  navigation.navigate('CancelTransactionsDetail', { fund, transactions });
}

export async function openRedemption(fund: FundDetail, fundItem: OfFund, navigation: Navigation) {
  // Always ask the bank, because the customer may have released the phone since the login.
  if (!(await run(askStatus)) || !(await passGate(navigation.navigate))) return;
  // Reported only after both checks, so an attempt that stops there isn't counted as a started
  // redemption. passGate isn't called if askStatus gives nothing.
  report('Iniciou o resgate', LABEL);
  navigation.navigate('RedemptionFund', { fund, fundItem });
}

interface FundDocument {
  title: string;
  /** The beginning of each fund's file name. Missing for the newsletter, which is the same for all funds. */
  prefix?: string;
}

/**
 * Titles must be unique, because the fund's screen uses them as React keys.
 */
export const FUND_DOCUMENTS: FundDocument[] = [
  { title: 'Regulamento', prefix: 'REG' },
  { title: 'Lâmina', prefix: 'LAM' },
  { title: 'Informações complementares', prefix: 'FIC' },
  { title: 'Informativo mensal' },
];

const DOCUMENTS_PATH = '/documentos/fundos/';

/** A CNPJ sent as a number has lost its leading zeros. */
export const fileOf = ({ prefix }: FundDocument, cnpj: number | string) =>
  prefix ? `${prefix}${onlyDigits(cnpj).padStart(14, '0').slice(0, 8)}.pdf` : 'informativo-mensal.pdf';

export function openDocument(document: FundDocument, fund: FundDetail, navigation: Navigation) {
  report(`Visualizou ${document.title}`, LABEL);
  // For example, the number 1234567000189 is padded to 01234567000189, and its first eight digits
  // make REG01234567.pdf for the regulations.
  const resource = HOST_CENTRALIZADOR + DOCUMENTS_PATH + fileOf(document, fund.numeroCadastroNacPessoasJuridicasFundo);
  navigation.navigate('DocumentPreviewScreen', { title: document.title, resource, documentType: 'url', buttonMode: 'download' });
}
