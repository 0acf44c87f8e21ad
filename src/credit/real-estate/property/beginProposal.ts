import type { Navigation } from '@/core/navigation';
import { needed } from '@/core/request';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { listProposals } from '../operations';
import { type Registration, registerProperty } from './operations';

/** Registering a property creates the proposal. Returns its number. */
export async function beginProposal(registration: Registration, navigation: Navigation): Promise<string | undefined> {
  const done = await order({
    title: `Salvar dados do imóvel (simulação ${registration.numeroSimulacao})`,
    leave: () => navigation.push('RealEstateCredit'),
    async send(): Promise<{ proposalNumber: string | number }> {
      const { proposalNumber } = await registerProperty(registration);
      // Without its number, it counts as unknown what has become of the proposal, and the new one is looked up.
      return { proposalNumber: needed(proposalNumber, 'O banco não informou o número da proposta.') };
    },
    ...newIn(
      listProposals,
      ({ proposalNumber }) => proposalNumber,
      ({ simulation }) => String(simulation) === registration.numeroSimulacao,
    ),
  });
  return done && String(done.answer.proposalNumber);
}
