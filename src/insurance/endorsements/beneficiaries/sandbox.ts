/*
 * Answers the three beneficiary requests in the sandbox from the policies it stores. Reading and
 * updating life beneficiaries work on the same `policy.beneficiaries`, so an accepted update shows
 * up in the next read. The insured parties are derived from the policy's holder instead.
 */
import { type Answer, answer, refuse } from '@/sandbox';
import { findPaidPolicy } from '../../policies/sandbox';
import { checkKinship } from '../../quote/beneficiaries/sandbox';
import { done } from '../sandbox';
import { fetchInsuredParties, fetchLifeBeneficiaries, updateLifeBeneficiaries } from './operations';

export const answers: Answer[] = [
  answer(fetchLifeBeneficiaries, ({ body, bank, customer }) => ({
    beneficiarios: (findPaidPolicy(bank, customer, body.proposalId).beneficiaries ?? []).map((each, place) => ({
      id: place + 1,
      nome: each.nomeBeneficiarioContrato,
      parentesco: each.codigoNivelParentescoBeneficiarioContrato,
      codigoParentesco: each.codigoParentesco ?? '',
      porcentagem: each.percentualParticipacaoBeneficiarioContrato,
      documento: each.numeroCpfBeneficiario,
    })),
  })),
  answer(updateLifeBeneficiaries, ({ body, bank, customer }) => {
    const policy = findPaidPolicy(bank, customer, body.proposalId);
    // Adds whole hundredths of a percent, so that decimal fractions can't spoil the comparison.
    // Shares of 33.33, 33.33 and 33.34 give 3333 + 3333 + 3334 = 10,000 and pass; three times
    // 33.33 gives 9,999 and is refused, as is an empty list with 0.
    const total = body.beneficiarios.reduce((sum, { porcentagem }) => sum + Math.round(porcentagem * 100), 0);
    if (total !== 10_000) throw refuse(422, 'Os percentuais não somam 100%');
    for (const { codigoParentesco, parentesco } of body.beneficiarios) checkKinship(codigoParentesco, parentesco);
    // Replaces the whole list, and only after the checks above, so a refused request leaves the
    // old one in place. `codigoNivelParentescoBeneficiarioContrato` holds the kinship's text and
    // `codigoParentesco` its code; the read above relies on the same pairing.
    policy.beneficiaries = body.beneficiarios.map((each) => ({
      nomeBeneficiarioContrato: each.nome,
      numeroCpfBeneficiario: each.documento,
      codigoParentesco: each.codigoParentesco,
      codigoNivelParentescoBeneficiarioContrato: each.parentesco,
      percentualParticipacaoBeneficiarioContrato: each.porcentagem,
    }));
    return done({ bank, customer }, policy, 'Beneficiários', 'Os novos beneficiários valem a partir de hoje.');
  }),
  answer(fetchInsuredParties, ({ body, bank, customer }) => {
    const policy = findPaidPolicy(bank, customer, body.proposalId);
    const isCompany = policy.group === 'empresarial';
    const party = {
      numeroTipo: 1,
      tipo: 'Segurado',
      nome: policy.holder.name,
      documento: policy.holder.document,
      tipoDocumento: isCompany ? 'CNPJ' : 'CPF',
    };
    // The two shapes match what `loadInsuredParties` accepts: a company's list is in
    // `lsBeneficiarios` and comes with a title, the other is in `beneficiarios` and gets the
    // default title.
    return isCompany
      ? { tela: 'Beneficiários do seguro', lsBeneficiarios: [{ ...party, indicadorProprietario: true }] }
      : { beneficiarios: [party] };
  }),
];
