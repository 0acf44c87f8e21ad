import { KovShare } from '@/core/files';
import { kit } from '@/core/ports';
import { HOST_CENTRALIZADOR, KovRequest } from '@/core/request';

/** Every PDF in Base64 begins with this. The services send it alone or somewhere in a record, under names that differ. */
function pdfIn(answer: unknown): string | undefined {
  if (typeof answer === 'string') return answer.includes('JVBER') ? answer : undefined;
  return Object.values(answer ?? {})
    .map(pdfIn)
    .find(Boolean);
}

export const KovShareFile = {
  /**
   * Fetches a PDF from one of the older services and shares it: `sharePDF('servico/ServicoExtratoCC/extratoPeriodoPDF', { mesAno:
   * '052024' })`.
   */
  async sharePDF(path: string, params: { mesAno?: string }): Promise<void> {
    const { KovAlert, KovLoaderIndicator } = kit();
    KovLoaderIndicator.showLoaderOverlay();
    try {
      const base64Content = pdfIn(await KovRequest.requestLargeFiles(`${HOST_CENTRALIZADOR}/${path}`, params));
      const title = path.split('/').pop()?.replace(/PDF$/, '');
      const fileName = `${[title, params.mesAno].filter(Boolean).join(' ')}.pdf`;
      await KovShare.shareBase64({ base64Content: base64Content ?? '', fileName, mimetype: 'application/pdf' });
    } catch (failure) {
      KovAlert.error(failure);
    } finally {
      KovLoaderIndicator.hide();
    }
  },
};
