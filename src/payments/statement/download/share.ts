/*
 * Shares the statement of a month, starting from the button in the header data that `shareButton`
 * builds. A press is first tracked, and then either a PDF is shared at once or a screen opens
 * where the format can be chosen. PDFs are left to `KovShareFile`, which gets only a path and the
 * month, while tables are requested here and then handed over as Base64.
 */
import { track } from '@/core/analytics';
import { inPilot } from '@/core/features';
import { KovShare } from '@/core/files';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { alertError, run } from '@/journeys/task/run';
import { technicalProblem } from '@/journeys/task/technicalProblem';
import { PILOT_APP_CONSTANTS } from '../pilots';
import { KovShareFile } from './KovShareFile';
import { checkingPdf, requestDownloadCsv, requestDownloadExcel, salaryPdf } from './operations';

/**
 * The request isn't sent here. Only its path is passed on, without the first character.
 */
const sharePdf = ({ path }: { path: string }, mesAno: string) => KovShareFile.sharePDF(path.slice(1), { mesAno });

async function shareTable(request: typeof requestDownloadCsv, ending: 'xlsx' | 'csv', mesAno: string) {
  const file = await run(() => request({ periodo: mesAno }), technicalProblem());
  // If `run` yields no answer, there's nothing to share, so it ends here.
  if (!file) return;
  const fileName = `Extrato conta - ${mesAno}.${ending}`;
  // Sharing happens after `run` has finished, so its failures need their own handling.
  await KovShare.shareBase64({ base64Content: file.stringBase64, fileName, mimetype: `application/${ending}` }).catch((failure) =>
    alertError(failure, technicalProblem()),
  );
}

/**
 * Each type fixes its request and file ending, so a caller only has to pass the month.
 */
export const TYPES_OF_DOWNLOAD: { label: string; iconName: string; share(mesAno: string): Promise<void> }[] = [
  { label: 'PDF (Padrão leitura)', iconName: 'file-office-pdf', share: (mesAno) => sharePdf(checkingPdf, mesAno) },
  {
    label: 'XLSX (Microsoft Excel)',
    iconName: 'file-dollar',
    share: (mesAno) => shareTable(requestDownloadExcel, 'xlsx', mesAno),
  },
  {
    label: 'CSV (Separado por vírgulas)',
    iconName: 'file-document',
    share: (mesAno) => shareTable(requestDownloadCsv, 'csv', mesAno),
  },
];

function shareStatement(kind: 'Checking' | 'Salary', mesAno: string, navigation: Navigation) {
  // Returns early with its own PDF, because none of the types above requests a salary statement.
  if (kind === 'Salary') {
    track({ category: 'EXTRACT_PDF', action: 'EXTRACT_PDF_SALARY_ACCOUNT', name: 'SalaryAccount' });
    return void sharePdf(salaryPdf, mesAno);
  }
  track({ category: 'EXTRACT_PDF', action: 'EXTRACT_PDF_CHECKING_ACCOUNT', name: 'CheckingAccount' });
  // Either condition is enough to offer the choice of format. Nobody waits for the direct share,
  // hence the `void`.
  if (KovUser.isPJ() || inPilot(PILOT_APP_CONSTANTS.STATEMENT_SHARE)) navigation.navigate('SelectDownloadType', { mesAno });
  else void sharePdf(checkingPdf, mesAno);
}

/** Button for sharing the current month. Only available for current and salary accounts. */
export const shareButton = (kind: string, mesAno: string, navigation: Navigation) =>
  kind === 'Checking' || kind === 'Salary'
    ? {
        iconProps: { name: 'ui-download' },
        accessibilityLabel: 'Baixar extrato',
        onPress: () => shareStatement(kind, mesAno, navigation),
      }
    : undefined;
