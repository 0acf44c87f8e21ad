/*
 * Confirms what has just been sent for a proposal and leads on from there. `sent` selects the
 * texts from `RESULTS` and decides on the amount and the buttons. Every way out goes through
 * `follow`, which rebuilds the navigation; after a contract, `sendPhotos` also opens the
 * inspection.
 */
import { BUNDLES } from '@/core/bundles';
import { KovNavigation, routeTo, type ScreenProps, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { inReais } from '@/core/text';
import { fact } from '@/journeys/pages/fact';
import { type Result, ResultScreen } from '@/journeys/pages/ResultScreen';
import { type Tracked, trackingOf } from '../../shared/events';
import type { Proposal } from '../records';
import { keyOf } from './proposal';

/**
 * The inspection belongs to another bundle, so the record names its target and is passed to `open`
 * instead of `navigation`.
 */
const inspection = { ...screenRecord('InspectionOperationsScreen'), targetBundle: BUNDLES.GARANTIA };

/**
 * The keys are the permitted values of `sent`. `satisfies` checks the entries without widening the
 * keys to any string.
 */
const RESULTS = {
  proposal: { kind: 'waiting', title: 'Proposta enviada', text: 'Quando o crédito for aprovado, pediremos os dados da compra.' },
  documents: { kind: 'waiting', title: 'Documentos enviados', text: 'Vamos conferir tudo. Depois é só assinar o contrato.' },
  seller: { kind: 'waiting', title: 'Dados enviados', text: 'Vamos conferir os novos dados do vendedor.' },
  contract: { title: 'Financiamento contratado', text: 'Falta só enviar as fotos do veículo.' },
} satisfies Record<string, Result>;

export default function VehicleResult({
  navigation,
  route,
}: ScreenProps<{ sent: keyof typeof RESULTS; proposal: Proposal } & Tracked>) {
  const { sent, proposal, codeLine } = route.params;
  // However the customer leaves, the steps that led here are removed.
  const follow = () => {
    const list = routeTo('VehicleCreditAccompanyProposal', trackingOf());
    // Index 1 makes the proposal the active screen, with the list at index 0 beneath it, so going
    // back from the proposal leads to the list.
    KovNavigation.reset(1, [list, routeTo('VehicleCreditProposal', { ...keyOf(proposal), ...trackingOf(codeLine) })], navigation);
  };
  // Whoever comes back after sending the photos mustn't read that they are missing.
  function sendPhotos() {
    // The reset has to come first, so that the proposal is already in place of this screen when
    // the inspection opens.
    follow();
    void open(inspection);
  }
  const toProposal = { label: 'Acompanhar proposta' };
  const isContract = sent === 'contract';
  const financed = inReais(proposal.financingValue);
  // The financed value is shown once: as the large amount after a proposal or a contract, and as
  // an ordinary row after documents or the seller's data.
  const isAboutMoney = isContract || sent === 'proposal';
  return (
    <ResultScreen
      {...RESULTS[sent]}
      amount={isAboutMoney ? financed : undefined}
      details={[
        ...fact('Proposta', String(proposal.proposalNumber)),
        ...fact('Veículo', proposal.vehicleName),
        ...fact('Valor financiado', !isAboutMoney && financed),
      ]}
      next={isContract ? { label: 'Enviar fotos', onPress: sendPhotos } : toProposal}
      other={isContract ? toProposal : undefined}
      onClose={follow}
    />
  );
}
