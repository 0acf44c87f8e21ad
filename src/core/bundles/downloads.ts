/*
 * Installs bundles through the native shell, either while the customer waits or in the background.
 * Both ways share one install step, which records the new version in `onPhone` on success and, on
 * failure, informs the log and analytics before passing the error on. The waiting way then asks
 * for a restart.
 */
import { AnalyticsCentral } from '@/core/analytics';
import { kit } from '@/core/ports';
import { timeoutPromise } from '@/core/request';
import { KovLoggingUtil, NativeShell } from '@/core/shell';
import { type CatalogueRecord, CUSTOMER_WAITS_AT_MOST, onPhone } from './bundleLists';

// The shell reports a failed download with one of these codes as the error's message.
const downloadStatus: Record<string, string> = {
  WrongPlatformUrl: 'O pacote é de outra plataforma',
  MissingBundleOnRemoteCatalog: 'O pacote não está no catálogo',
};

const log = (text: string) => KovLoggingUtil.logEntry('download', text);
const labelOf = ({ name, version }: CatalogueRecord) => `${name}-${version}`;
const sendEvent = (identifier: string, message: string) =>
  AnalyticsCentral.getInstance().sendPiwikEvent('BUNDLES', identifier, message);

const underWay = new Map<string, Promise<void>>();

/**
 * Calls for the same bundle name share one running download, even if their records carry different
 * versions. The entry goes away on success and on failure, so a later call starts afresh.
 */
export function install(record: CatalogueRecord): Promise<void> {
  const installing = underWay.get(record.name) ?? installNow(record).finally(() => underWay.delete(record.name));
  underWay.set(record.name, installing);
  return installing;
}

async function installNow(record: CatalogueRecord) {
  const startedAt = Date.now();
  try {
    await NativeShell.installApp(JSON.stringify(record));
    // This runs only after the shell has succeeded, so a failed update leaves the old version
    // listed.
    onPhone.set(record.name, record.version);
  } catch (error) {
    reportFailure(error as Error & { code?: string }, record, (Date.now() - startedAt) / 1000);
    throw error;
  }
}

function reportFailure({ message, code }: Error & { code?: string }, record: CatalogueRecord, seconds: number) {
  const readable = downloadStatus[message] ?? message;
  // Name `abc`, version `1.2.0` and code `E7` give `abc-1.2.0 - E7`. Without a code, the label
  // ends at the version.
  const label = labelOf(record) + (code ? ` - ${code}` : '');
  for (const line of [label, 'DOWNLOAD_FALHOU', readable, `Tempo baixando: ${seconds} segundos`]) log(line);
  sendEvent(`DOWNLOAD_FALHOU-${readable}`, label);
  AnalyticsCentral.getInstance().sendFirebaseEvent('DOWNLOAD_BUNDLE_FAIL', { bundle: record.name, errorMessage: readable });
}

/** The new version only runs after a restart, so the customer is asked to restart. */
export async function installAndRestart(record: CatalogueRecord) {
  const { KovAlert, KovLoaderIndicator } = kit();
  try {
    // The limit ends only the wait. The install stays in `underWay`, and another call for this
    // bundle joins it.
    await timeoutPromise(install(record), CUSTOMER_WAITS_AT_MOST).finally(() => KovLoaderIndicator.hide());
  } catch (error) {
    KovAlert.alert('Não foi possível baixar a atualização. Confira sua conexão e tente de novo.', 'ERROR');
    throw error;
  }
  askToRestart();
}

export function askToRestart() {
  const { KovAlert } = kit();
  const restart = () => void NativeShell.resetLogin();
  KovAlert.question('Reinicie o aplicativo para usar a versão nova.', 'Atualização pronta', restart, undefined, undefined, [
    'AGORA NÃO',
    'REINICIAR',
  ]);
}

/**
 * Shows the customer nothing. A failure still rejects, so the caller has to handle it.
 */
export async function installMeanwhile(record: CatalogueRecord) {
  log(`Update não blocante no bundle: ${record.name}`);
  sendEvent('DOWNLOAD_INICIADO_UPDATE_NAO_BLOCANTE', labelOf(record));
  await install(record);
}
