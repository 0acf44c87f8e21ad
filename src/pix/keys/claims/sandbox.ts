import { answer, type Bank, refuse } from '@/sandbox';
import { personOfKey } from '../../shared/sandbox';
import { activeKey, type Claim, directoryOf, endClaim, enter, type Key, openClaim } from '../directory/sandbox';
import {
  cancelarReivindicacaoChaveReivindicador,
  cancelClaimWithPassword,
  checkParticipationInstitute,
  confirmPossessionClaim,
  incluirReivindicacaoChave,
  receberReivindicacaoChave,
  validarPosseChaveReivindicacaoDoador,
  validarPosseConclusaoReivindicacaoChaveContaTransacaoNegocio,
} from '../operations';
import { byAddress, byKey, checkCode, keyAt, keyIn, signedByKey } from '../sandbox';

const claimOf = (key: Key) => key.claim as Claim;

function end(bank: Bank, key: Key, ending: Parameters<typeof endClaim>[2]) {
  endClaim(bank, claimOf(key), ending);
  return {};
}

function activate(bank: Bank, key: Key) {
  key.claim = undefined;
  enter(key, 'ACTIVE', bank.clock.now());
  return {};
}

export const answers = [
  answer(
    checkParticipationInstitute,
    (visit) => ({ nomeInstituicaoParticipantePosse: personOfKey(visit.bank, keyAt(visit).text)?.bank }),
    byAddress,
  ),
  answer(
    incluirReivindicacaoChave,
    (visit) => {
      const { bank } = visit;
      const claimant = keyIn(visit, 'HELD_ELSEWHERE', 'HELD_BY_OTHER');
      const { text, state } = claimant;
      const isClaimed = directoryOf(bank).keys.some((key) => key.text === text && /_(CLAIM|REQUESTED|GRANTED)$/.test(key.state));
      if (isClaimed) throw refuse(422, 'Já há um pedido sobre esta chave', { providencia: 'Tente de novo em alguns dias.' });
      const donor = activeKey(bank, text) ?? personOfKey(bank, text);
      if (!donor) return activate(bank, claimant);
      openClaim(bank, { kind: state === 'HELD_ELSEWHERE' ? 'PORTABILITY' : 'POSSESSION', text, claimant, donor });
      return {};
    },
    byKey,
  ),
  answer(
    cancelarReivindicacaoChaveReivindicador,
    (visit) => end(visit.bank, keyIn(visit, 'PORTABILITY_REQUESTED', 'POSSESSION_REQUESTED'), 'REQUEST_WITHDRAWN'),
    byKey,
  ),
  answer(receberReivindicacaoChave, (visit) => activate(visit.bank, keyIn(visit, 'PORTABILITY_GRANTED')), byKey),
  answer(
    validarPosseConclusaoReivindicacaoChaveContaTransacaoNegocio,
    (visit) => {
      checkCode(visit.body);
      return activate(visit.bank, keyIn(visit, 'POSSESSION_GRANTED'));
    },
    byKey,
  ),

  answer(
    confirmPossessionClaim,
    (visit) => end(visit.bank, keyIn(visit, 'PORTABILITY_CLAIM', 'POSSESSION_CLAIM'), 'GRANTED'),
    signedByKey,
  ),
  answer(
    validarPosseChaveReivindicacaoDoador,
    (visit) => {
      const key = keyIn(visit, 'POSSESSION_CLAIM');
      checkCode(visit.body);
      claimOf(key).isProven = true;
      return {};
    },
    byKey,
  ),
  answer(
    cancelClaimWithPassword,
    (visit) => {
      const key = keyIn(visit, 'PORTABILITY_CLAIM', 'POSSESSION_CLAIM');
      if (key.state === 'POSSESSION_CLAIM' && !claimOf(key).isProven) throw refuse(422, 'Confirme antes a posse da chave');
      return end(visit.bank, key, 'REQUEST_REFUSED');
    },
    signedByKey,
  ),
];
