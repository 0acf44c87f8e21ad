/*
 * Offers the beneficiaries stored in the draft, plus an entry for a new one. Both paths start from
 * order, which is the dossier with the earlier destination removed. Choosing a known beneficiary
 * fills in the stored details and saves the dossier directly, while a new one continues with the
 * flow. The draft's isOwn switches the wording and decides whether the purpose supplies the
 * beneficiary's data.
 */
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { readComplement, withComplement } from '../../complement';
import { ExchangePage } from '../../ExchangePage';
import { NO_DESTINATION } from '../dossier';
import { sendFlow } from '../flow';
import type { Beneficiary } from '../operations';
import { beneficiaryOf } from '../prepare';
import { saveDossier } from '../save';

/**
 * Lists earlier beneficiaries, so that the customer doesn't have to type anything. Also used for the customer's own accounts
 * abroad.
 */
export default function BeneficiariosAnterioresScreen(props: FlowProps) {
  const flow = useFlow(sendFlow, props);
  const { isOwn, nature, dossier, beneficiariosAnteriores = [] } = flow.draft;
  /** Nothing of somebody who was chosen or typed before may remain, or the money would go to another account under their name. */
  const order = { ...dossier, ...NO_DESTINATION, codigoTipoPagadorRecebedor: nature?.codigoTipoPagadorRecebedor };

  // The two display names are separated from the rest, so that they don't end up as fields of the
  // dossier.
  function choose({ nomeBeneficiario, nomePais, ...known }: Beneficiary) {
    // The order of the entries matters: the name from the list and the cleared address come first,
    // and whatever the beneficiary's own complement contains replaces them.
    const textoComplemento = withComplement(dossier.textoComplemento, {
      nmBnfc: nomeBeneficiario,
      txEndBnfc: undefined,
      txCidBnfc: undefined,
      ...readComplement(known.textoComplemento),
    });
    // The merged complement comes last, because known carries a textoComplemento that would
    // otherwise replace it.
    void saveDossier(flow, { ...order, ...known, textoComplemento }, { isKnownBeneficiary: true });
  }

  function chooseNew() {
    // For somebody else an empty object is passed, so nothing about the beneficiary is taken from
    // the purpose.
    const textoComplemento = withComplement(dossier.textoComplemento, beneficiaryOf(isOwn ? nature : {}));
    void flow.next({ isKnownBeneficiary: false, dossier: { ...order, textoComplemento } });
  }

  return (
    <ExchangePage progress={40} title={isOwn ? 'Para qual conta sua?' : 'Quem vai receber?'}>
      <CardRows title={isOwn ? 'Contas que você já usou' : 'Quem já recebeu de você'}>
        {beneficiariosAnteriores.map((beneficiary) => (
          <NavigationLine
            key={beneficiary.numeroContaBeneficiario}
            label={beneficiary.nomeBeneficiario}
            description={`${beneficiary.nomePais}\nConta ${beneficiary.numeroContaBeneficiario}`}
            onPress={() => choose(beneficiary)}
          />
        ))}
      </CardRows>
      <CardRows>
        <NavigationLine
          label={isOwn ? 'Outra conta minha' : 'Outra pessoa ou empresa'}
          prefixIconProps={{ name: 'add-circle' }}
          onPress={chooseNew}
        />
      </CardRows>
    </ExchangePage>
  );
}
