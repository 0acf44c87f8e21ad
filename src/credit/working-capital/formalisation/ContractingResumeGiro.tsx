/*
 * Shows the final figures of a proposal and lets the company sign or cancel it. Both actions use
 * the proposal number from the draft and the pending signature from its summary, which the
 * documents step must have stored before. They also keep isUnsigned up to date, because the first
 * step reads it when the journey closes and withdraws the proposal if it's set.
 */
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { ask } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { findDeleted } from '@/journeys/pendencies/pendencies';
import { askToLeave } from '../../shared/askToLeave';
import { financedFigures, mainFigures } from '../../shared/figures';
import { type Summary, workingCapitalOf } from '../draft';
import { workingCapitalFlow } from '../flow';
import { GiroPage } from '../GiroPage';
import { GuaranteeCards } from '../GuaranteeCards';
import { cancelContracting, confirmContracting, getContractingInfos } from '../operations';

export default function ContractingResumeGiro(props: FlowProps) {
  const { draft, change, finish } = useFlow(workingCapitalFlow, props);
  const { contractingInfos, guaranteesContracting, pendingSign } = draft.summary as Summary;
  const numeroProposta = draft.proposalNumber;
  const movement = workingCapitalOf(contractingInfos);

  async function contract() {
    const done = await sign({
      title: movement,
      // While nobody knows whether it's signed, leaving doesn't withdraw it.
      prepare: async () => change({ isUnsigned: false }),
      // The pending signature's fields go along with the proposal number, so the password confirms
      // the operation that was loaded with the documents.
      send: (password) => confirmContracting({ numeroProposta, ...pendingSign }, password),
      // The proposal's own data includes the contracting, so the outcome can be read without
      // sending the password again.
      lookUp: async () => (await getContractingInfos({ numeroProposta })).contratacao,
      // After a refusal or when the customer gives up, the proposal is unsigned again and leaving
      // withdraws it. With another ending the flag stays false, so a proposal that may be signed
      // isn't cancelled.
      onEnd: ({ kind }) => change({ isUnsigned: kind === 'refused' || kind === 'given up' }),
    });
    // The answer goes into the draft because the last screen needs its contract number and its
    // sign of pending signatures.
    if (done) finish('FormalizationDocumentsGiro', { resultContracting: done.answer });
  }

  async function cancel() {
    const isSure = await ask({
      title: 'Cancelar a contratação?',
      text: 'A proposta deixa de valer. Você pode simular de novo quando quiser.',
      yes: 'Cancelar proposta',
      no: 'Manter proposta',
      critical: true,
    });
    if (!isSure) return;
    const done = await order({
      repeatable: true,
      send: () => cancelContracting({ numeroProposta }),
      // A cancelled proposal is looked for among the deleted pendencies, by the number of its
      // pending signature.
      lookUp: () => findDeleted({ numeroSequencialOperacaoPendente: pendingSign.numeroOperacaoPendente }),
    });
    // Clearing the flag keeps the first step from withdrawing the same proposal again when the
    // journey closes.
    if (done) finish('ContractingCancelledGiro', { isUnsigned: false });
  }

  return (
    <GiroPage
      leave={askToLeave}
      progress={95}
      title="Confira e assine"
      footer={<Button label={actionOf(movement)} onPress={() => void contract()} />}
    >
      <AmountHead amount={headOf(movement).amount} text="na conta da empresa" />
      <Details details={mainFigures(contractingInfos)} />
      <Details title="O que é financiado" details={financedFigures(contractingInfos)} />
      <GuaranteeCards guarantees={guaranteesContracting} conditions={draft.specialConditions} />
      <Button label="Cancelar contratação" kind="transparent" onPress={() => void cancel()} />
    </GiroPage>
  );
}
