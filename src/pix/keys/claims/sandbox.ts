/*
 * Answers the sandbox's requests about claims on Pix keys and words the notices that go with them.
 * The handlers get a key through `keyIn`, naming the states in which the step is allowed, and then
 * move it on with `openClaim`, `end` or `activate`. A claimant's key goes from requested to
 * granted to `ACTIVE`, while the donor's side can grant or refuse the claim until its clock does
 * so. Notices aren't stored: they are derived from each key's present state and history.
 */
import { addresseeOf, answer, type Bank, CATEGORIES, dayText, type FeatureSandbox, type Notice, refuse } from '@/sandbox';
import { getKeyLabelWithoutType } from '../../shared/key';
import { personOfKey } from '../../shared/sandbox';
import { activeKey, type Claim, directoryOf, endClaim, enter, type Key, keysOf, openClaim } from '../directory/sandbox';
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
import { byAddress, byKey, checkKeyCode, keyAt, keyIn, signedByKey } from '../sandbox';
import type { StateName } from '../states';

/**
 * The cast holds for keys in a `_REQUESTED` or `_CLAIM` state, because `openClaim` attaches the
 * claim when it enters that state. Don't use it for other states, where `claim` may be undefined.
 */
const claimOf = (key: Key) => key.claim as Claim;

/**
 * `until` is empty for a key without a claim, so only words for states with an open claim may use
 * it.
 */
type Words = (key: string, until: string) => [titulo: string, mensagem: string];

/** Messages about keys that stop working unless the customer does something. */
const tasks: Partial<Record<StateName, Words>> = {
  PORTABILITY_GRANTED: (key) => [
    'Falta um passo para trazer sua chave Pix',
    `O outro banco liberou ${key}. Conclua a portabilidade: até lá, ela não recebe Pix.`,
  ],
  POSSESSION_GRANTED: (key) => [
    'Falta um passo para receber por sua chave Pix',
    `${key} foi liberada para você. Confirme com um código: até lá, ela não recebe Pix.`,
  ],
  PORTABILITY_CLAIM: (key, until) => [
    'Levar sua chave Pix para outro banco?',
    `Pediram a portabilidade de ${key}. Responda até ${until}. Sem resposta, ela continua no Kov.`,
  ],
  // Silence has the opposite effect of a portability claim: at the deadline `openClaim` grants
  // this one and refuses the other. The two texts have to agree with that.
  POSSESSION_CLAIM: (key, until) => [
    'Alguém quer ficar com sua chave Pix',
    `Responda até ${until}. Sem resposta, ${key} passa para quem pediu.`,
  ],
};
/**
 * `REQUEST_REFUSED` is only entered by the claimant's key. A donor who refuses gets an active key
 * back and no notice.
 */
const endings: Partial<Record<StateName, Words>> = {
  PORTED_AWAY: (key) => ['Sua chave Pix foi para outro banco', `${key} não recebe mais Pix no Kov.`],
  CLAIMED_AWAY: (key) => ['Sua chave Pix passou a outra pessoa', `${key} não recebe mais Pix na sua conta.`],
  REQUEST_REFUSED: (key) => ['Sua chave Pix não veio para o Kov', `O pedido foi recusado, e ${key} continua onde estava.`],
};

export const notices: FeatureSandbox['notices'] = (bank) =>
  Object.values(bank.customers).flatMap((customer) =>
    keysOf(bank, customer).flatMap((key): Notice[] => {
      const { state, sequence, text, account, history, claim } = key;
      // There is a last entry even for a new key, since `addKey` enters its first state at once.
      const date = history[history.length - 1].at;
      // A task shows however old it is, as it still has to be done. An ending shows only if it
      // came after `startedOn`, so the past of the sample keys isn't news.
      const words = tasks[state] ?? (date > bank.startedOn ? endings[state] : undefined);
      if (!words) return [];
      const [titulo, mensagem] = words(getKeyLabelWithoutType(text), claim ? dayText(claim.deadline) : '');
      // The code changes with each state entered: key 4 with three history entries gives
      // `CHAVE-4-3`, and its next state gives `CHAVE-4-4`.
      return [
        {
          ...CATEGORIES.notice,
          code: `CHAVE-${sequence}-${history.length}`,
          to: addresseeOf(customer, { account }),
          date,
          titulo,
          mensagem,
          opens: { opr: 'DictKeyManagement' },
          isTask: state in tasks,
        },
      ];
    }),
  );

/**
 * `endClaim` stops the clock and updates both sides, so handlers shouldn't enter the states
 * themselves.
 */
function end(bank: Bank, key: Key, ending: Parameters<typeof endClaim>[2]) {
  endClaim(bank, claimOf(key), ending);
  return {};
}

/**
 * Drops the claim too, so that a working key no longer carries an old deadline.
 */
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
      // Looks at all customers' keys with this text. A second claim would replace the donor's
      // `claim` while the clock of the first kept running. `CLAIM_ENDED` and `CLAIMED_AWAY` don't
      // match the pattern, so finished claims don't block a new one.
      const isClaimed = directoryOf(bank).keys.some((key) => key.text === text && /_(CLAIM|REQUESTED|GRANTED)$/.test(key.state));
      if (isClaimed) throw refuse(422, 'Já há um pedido sobre esta chave', { providencia: 'Tente de novo em alguns dias.' });
      const donor = activeKey(bank, text) ?? personOfKey(bank, text);
      // Nobody holds the key any more, so there is no one to ask and it works immediately.
      if (!donor) return activate(bank, claimant);
      // From `HELD_ELSEWHERE` with a donor at another bank, the clock grants the request after 1
      // day. From `HELD_BY_OTHER`, the donor has 7 days to answer.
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
      const key = keyIn(visit, 'POSSESSION_GRANTED');
      // Comes before the activation, so an error here leaves the key in `POSSESSION_GRANTED`.
      checkKeyCode(visit.bank, key, visit.body);
      return activate(visit.bank, key);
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
      checkKeyCode(visit.bank, key, visit.body);
      // Only records the proof. The claim stays open and its clock keeps running until
      // `cancelClaimWithPassword` refuses it.
      claimOf(key).isProven = true;
      return {};
    },
    byKey,
  ),
  answer(
    cancelClaimWithPassword,
    (visit) => {
      const key = keyIn(visit, 'PORTABILITY_CLAIM', 'POSSESSION_CLAIM');
      // Portability needs no proof, only a possession claim does.
      if (key.state === 'POSSESSION_CLAIM' && !claimOf(key).isProven) throw refuse(422, 'Confirme antes a posse da chave');
      return end(visit.bank, key, 'REQUEST_REFUSED');
    },
    signedByKey,
  ),
];
