/*
 * Shows who received an earlier transfer and starts the sending flow with that data. What it shows
 * comes from the route parameter, so nothing is requested before the button is pressed. If
 * currency and purpose are known, the flow begins with them filled in and linked to the earlier
 * dossier; otherwise it begins with the beneficiary alone.
 */
import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { Details, fact } from '@/journeys/pages/Details';
import { run } from '@/journeys/task/run';
import { REPETIR_REMESSA } from '../codes';
import { withComplement } from '../complement';
import { ExchangePage } from '../ExchangePage';
import { buscaMoedasRequest } from '../operations';
import { SALE_ABROAD } from '../send/dossier';
import { sendFlow } from '../send/flow';
import type { DadosRemessa } from './repeat';

/** Repeats a transfer to the same beneficiary. Only the amount has to be entered again. */
export default function RepetirRemessa({ navigation, route }: ScreenProps<{ dadosRemessa: DadosRemessa }>) {
  const { dadosRemessa: past } = route.params;

  async function begin() {
    // The new order uses other field names, such as `textoCodigoSwift` for `codigoSwift`. Name,
    // address and city go into additional data that is built from nothing, not from the old text.
    const beneficiary = {
      codigoPaisDestino: past.codigoPaisDestino,
      numeroContaBeneficiario: past.numeroContaBeneficiario,
      textoCodigoSwift: past.codigoSwift,
      textoCodigoCompensacao: past.codigoCompensacao,
      textoComplemento: withComplement(undefined, {
        nmBnfc: past.nomeParticipante,
        txEndBnfc: past.enderecoBeneficiario,
        txCidBnfc: past.cidadeBeneficiario,
      }),
    };
    // If the bank no longer says what was sent or why, the customer chooses it again.
    const { codigoFatoOperacionalCambio, codigoGrupoOperacionalCambio, codigoTipoPagadorRecebedor } = past;
    // All three codes are needed. A 0 counts as missing too, so 12, 0 and 3 make the customer
    // choose again.
    const purpose = [codigoFatoOperacionalCambio, codigoGrupoOperacionalCambio, codigoTipoPagadorRecebedor];
    if (!past.codigoTipoMoedaOperacao || !purpose.every(Boolean)) return sendFlow.begin({ dossier: beneficiary }, navigation);
    const currency = await run(async () => {
      // The earlier transfer holds only the currency's code, but the flow takes the whole entry,
      // so the code is looked up in a freshly loaded list.
      const currencies = await buscaMoedasRequest(SALE_ABROAD);
      const found = currencies.find(({ codigoMoedaEstrangeira }) => codigoMoedaEstrangeira === past.codigoTipoMoedaOperacao);
      if (!found) throw new KovError('Não foi possível carregar informações da moeda.');
      return found;
    });
    // Without a currency the flow isn't started; the customer stays here and can press the button
    // again.
    if (!currency) return;
    sendFlow.begin(
      {
        currency,
        nature: past,
        isKnownBeneficiary: true,
        dossier: {
          codigoInterfaceCanal: REPETIR_REMESSA,
          numeroIdentificadorDossieOrigem: past.numeroIdentificadorDossieOrigem,
          ...beneficiary,
        },
      },
      navigation,
    );
  }

  return (
    <ExchangePage
      title="Enviar de novo"
      text="Confira quem recebe. O valor você escolhe a seguir, com a cotação de agora."
      footer={<Button label="Escolher o valor" onPress={() => void begin()} />}
    >
      <Details
        details={[
          ...fact('Para', past.nomeParticipante),
          ...fact('Endereço', [past.enderecoBeneficiario, past.cidadeBeneficiario].filter(Boolean).join(', ')),
          ...fact('País', past.nomePais),
          ...fact('Conta', past.numeroContaBeneficiario),
          ...fact('SWIFT', past.codigoSwift),
          ...fact('Compensação', past.codigoCompensacao),
          ...fact('Finalidade', past.textoFatoOperacionalCambioReduzido),
        ]}
      />
    </ExchangePage>
  );
}
