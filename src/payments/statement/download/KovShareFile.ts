import { KovShare } from '@/core/files';
import { HOST_CENTRALIZADOR, KovRequest } from '@/core/request';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { KovLoaderIndicator } from '@/ui-kit/overlays/KovLoaderIndicator';
import type { FileAnswer } from './operations';

export const KovShareFile = {
  /**
   * Fetches a PDF from one of the older services and shares it: `sharePDF('servico/ServicoExtratoCC/extratoPeriodoPDF', { mesAno:
   * '052024' })`.
   */
  async sharePDF(path: string, params: { mesAno?: string }): Promise<void> {
    KovLoaderIndicator.showLoaderOverlay();
    try {
      const answer = await KovRequest.requestLargeFiles<FileAnswer>(`${HOST_CENTRALIZADOR}/${path}`, params);
      // The bank may send only the PDF. Any other text is a page, such as a gateway's.
      const base64Content = typeof answer !== 'string' ? answer.stringBase64 : answer.startsWith('JVBER') ? answer : '';
      const title = path.split('/').pop()?.replace(/PDF$/, '');
      const fileName = `${[title, params.mesAno].filter(Boolean).join(' ')}.pdf`;
      await KovShare.shareBase64({ base64Content, fileName, mimetype: 'application/pdf' });
    } catch (failure) {
      KovAlert.error(failure);
    } finally {
      KovLoaderIndicator.hide();
    }
  },
};
