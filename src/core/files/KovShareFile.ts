/*
 * Shows the loader while a PDF is fetched and shared, and hides it whatever happens. A failure is
 * shown to the customer here and not passed on, so callers can't tell it from success.
 */
import { kit } from '@/core/ports';
import { HOST_CENTRALIZADOR, KovRequest } from '@/core/request';
import { KovShare } from './files';

export const KovShareFile = {
  /**
   * Fetches a PDF from one of the older services and shares it: `sharePDF('servico/ServicoExtratoCC/extratoPeriodoPDF', { mesAno:
   * '052024' })`.
   */
  async sharePDF(path: string, params: { mesAno?: string }): Promise<void> {
    const { KovAlert, KovLoaderIndicator } = kit();
    KovLoaderIndicator.showLoaderOverlay();
    try {
      const { stringBase64 } = await KovRequest.requestLargeFiles<{ stringBase64: string }>(
        `${HOST_CENTRALIZADOR}/${path}`,
        params,
      );
      const title = path.split('/').pop()?.replace(/PDF$/, '');
      // The example above gives "extratoPeriodo 052024.pdf". Without `mesAno` it is
      // "extratoPeriodo.pdf", with no stray space.
      const fileName = `${[title, params.mesAno].filter(Boolean).join(' ')}.pdf`;
      await KovShare.shareBase64({ base64Content: stringBase64, fileName, mimetype: 'application/pdf' });
    } catch (failure) {
      KovAlert.error(failure);
    } finally {
      KovLoaderIndicator.hide();
    }
  },
};
