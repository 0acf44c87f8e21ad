import type { NormalizedAccount } from '@/core/accounts';
import { requestQuarantineDays } from '@/core/authorisation/status';
import { BASE_BUNDLE } from '@/core/bundles/names';
import { DateUtil } from '@/core/date';
import {
  ANY,
  type Answer,
  answer,
  answerAnyone,
  type Bank,
  CATEGORIES,
  type Customer,
  checkCode,
  confirmedAddressesOf,
  type FeatureSandbox,
  keepContact,
  type MenuEntry,
  notify,
  provingPhonesOf,
  RELEASE_PATH,
  refuse,
  releasePhone,
  sendCode,
  type User,
} from '@/sandbox';
import {
  answerReversePush,
  blockDevice,
  checkReleaseCode,
  checkSelfie,
  findLinkedEquipment,
  findReleasePhones,
  registerPhone,
  releaseByAddress,
  requestEmergencyContract,
  requestSendPing,
  requestSendSMS,
  startComputerRelease,
  unregisterFromPush,
} from './operations';

/** How long the customer supposedly takes to type the code at the computer. */
const AT_THE_COMPUTER_MS = 10_000;

interface Release {
  /** The customer has taken a selfie, and may register a phone number. */
  isSeen?: boolean;
  /** Only put on file once its code has come back. */
  newPhone?: string;
  /** Set while the customer is at the computer. */
  callOff?(): void;
}

const release = ({ interim }: Customer) => interim('device release', (): Release => ({}));

function setFree(customer: Customer, bank: Bank) {
  const state = release(customer);
  state.callOff?.();
  Object.assign(state, { isSeen: false, newPhone: undefined, callOff: undefined });
  releasePhone(bank.clock, customer);
  // The customer's other phones show this message too, in case a thief has released this one.
  notify(bank, customer, {
    ...CATEGORIES.notice,
    titulo: 'Celular liberado',
    mensagem: 'Mais um celular pode movimentar sua conta. Se não foi você, ligue para 0800 404 0001.',
    opens: { opr: 'statusDispositivo' },
  });
}

const purposeOf = ({ mci }: User) => `the phone of ${mci}`;

interface AccessRequest {
  code: string;
  device: string;
  date: Date;
  isAnswered?: boolean;
}

/** Other devices that want to log in to the account, and wait for the customer's answer. */
const accessRequests = ({ customers: { marina, aurora }, clock }: Bank, customer: Customer) =>
  customer.records('access requests', (): AccessRequest[] => {
    const date = new Date(clock.now().getTime() - 3_600_000);
    return customer === marina || customer === aurora
      ? [{ code: `P${customer.mainHolder.mci}`, device: 'Celular da sala', date }]
      : [];
  });

export const notices: FeatureSandbox['notices'] = (bank) =>
  Object.values(bank.customers).flatMap((customer) =>
    accessRequests(bank, customer)
      .filter(({ isAnswered }) => !isAnswered)
      .map(({ code, device, date }) => ({
        ...CATEGORIES.notice,
        code,
        to: customer.accounts[0],
        date,
        isTask: true,
        // Each user of a company has a phone of their own.
        only: customer.mode === 'PJ' ? 0 : undefined,
        titulo: 'Novo acesso à sua conta',
        mensagem: `Alguém quer entrar na sua conta pelo aparelho “${device}”. Foi você?`,
        opens: {
          opr: customer.mode === 'PJ' ? 'pushReversoPJ' : 'pushReverso',
          codigoSolicitacao: code,
          apelidoDispositivo: device,
          dataHoraAcesso: DateUtil.format(date, 'DD/MM/YYYY HH:mm'),
        },
      })),
  );

export const answers: Answer[] = [
  answer(findReleasePhones, ({ bank, customer }) => ({
    listaTelefone: provingPhonesOf(bank.clock, customer).map((phone) => ({ codigoTelefone: `55${phone}` })),
  })),
  answer(requestSendPing, () => {}),
  answer(
    requestSendSMS,
    ({ body, bank, customer, user }) => {
      // Otherwise, a thief who knows the password would get the code.
      if (!provingPhonesOf(bank.clock, customer).includes(body.ddd + body.telefone)) {
        throw refuse(422, 'Este celular não está no seu cadastro', { providencia: 'Escolha outro.' });
      }
      sendCode(bank, purposeOf(user));
      release(customer).newPhone = undefined;
    },
    { fields: { ddd: ANY, telefone: ANY } },
  ),
  answer(registerPhone, ({ body, bank, customer, user }) => {
    if (!release(customer).isSeen) throw refuse(403, 'Tire primeiro uma selfie', { providencia: 'Ela confirma que é você.' });
    sendCode(bank, purposeOf(user));
    release(customer).newPhone = body.ddd + body.telefone;
  }),
  answer(checkReleaseCode, ({ body, bank, customer, user }) => {
    checkCode(bank, purposeOf(user), body.codigoLiberacao);
    const { newPhone } = release(customer);
    // Otherwise, an employee could replace a colleague's password with their own phone.
    if (newPhone && customer.mode !== 'PJ') keepContact(customer, 'telefone', newPhone, { isMain: true });
    setFree(customer, bank);
  }),
  answer(checkSelfie, ({ customer }) => {
    release(customer).isSeen = true;
    return { codigoResposta: '302' };
  }),
  answer(releaseByAddress, ({ body, bank, customer }) => {
    const isKnown = confirmedAddressesOf(customer).some(
      ({ codigoMunicipioEndereco, textoBairro }) =>
        Number(codigoMunicipioEndereco) === body.codigoMunicipio && textoBairro === body.nomeBairro,
    );
    if (!isKnown) {
      throw refuse(403, 'O endereço não confere com o seu cadastro', { providencia: 'Tente de novo ou use outra forma.' });
    }
    setFree(customer, bank);
  }),
  answer(startComputerRelease, ({ bank, customer }) => {
    const state = release(customer);
    state.callOff?.();
    const done = new Date(bank.clock.now().getTime() + AT_THE_COMPUTER_MS);
    state.callOff = bank.clock.at(done, () => setFree(customer, bank));
    return { codigoConfirmacao: '7K2P' };
  }),
  answer(requestEmergencyContract, () => ({
    listaParagrafo: [
      'A liberação emergencial permite fazer transações financeiras neste celular antes da confirmação em um caixa eletrônico.',
      'Nos primeiros dias, o limite é de R$ 1.000,00 por dia. Se você não reconhecer a liberação, bloqueie o celular no aplicativo.',
    ],
  })),
  answer(requestQuarantineDays, ({ customer, bank }) => ({
    dataFim: DateUtil.format(customer.restrictedUntil ?? bank.clock.now()),
  })),
  answer(
    blockDevice,
    ({ customer }) => {
      customer.device = 'NAO_AUTORIZADO';
      release(customer).callOff?.();
    },
    { fields: { idDispositivo: ANY } },
  ),
  answer(findLinkedEquipment, ({ customer, body }) => ({ ...body, situacao: customer.device })),
  answer(answerReversePush, ({ body, bank, customer }) => {
    const request = accessRequests(bank, customer).find(({ code }) => code === body.codigoSolicitacao);
    if (!request) {
      throw refuse(404, 'Nenhum aparelho está esperando sua resposta', {
        providencia: 'Confira suas mensagens no aplicativo. Em caso de dúvida, ligue para 0800 404 0001.',
      });
    }
    if (request.isAnswered) throw refuse(422, 'Você já respondeu sobre este acesso');
    request.isAnswered = true;
  }),
  answerAnyone(unregisterFromPush, ({ body, bank, session }) => {
    const isRemoved = ({ user, account }: (typeof session.logins)[0]) =>
      (body.contas as NormalizedAccount[]).some(
        ({ mci, agencia, conta }) => String(mci) === user.mci && bank.findAccount({ branch: agencia, number: conta }) === account,
      );
    session.logins = session.logins.filter((login) => !isRemoved(login));
  }),
  { operation: { method: 'POST', path: RELEASE_PATH }, forAnyone: false, give: ({ bank, customer }) => setFree(customer, bank) },
];

const screen = { rn: true, targetBundle: BASE_BUNDLE, loginRequired: true };

export const operations: FeatureSandbox['operations'] = [
  { ...screen, opr: 'statusDispositivo', target: 'DeviceStatus', checkAuthorization: false },
  // Only a released device may allow another one.
  { ...screen, opr: 'pushReverso', target: 'ReversePushQuestion' },
  { ...screen, opr: 'pushReversoPJ', target: 'ReversePushQuestionPJ' },
];

export const pilots = ['LIB_100_DIGITAL', 'LIBERACAO_EMERGENCIAL'];

export const menu: MenuEntry[] = [
  {
    group: 'Segurança',
    place: 20,
    text: 'Este telefone',
    screen: 'DeviceStatus',
    description: 'Situação e liberação do aparelho',
    kinds: ['PF', 'YOUTH', 'PJ'],
  },
  { group: 'Segurança', place: 50, text: 'Contas neste celular', screen: 'StoredAccounts', description: 'Adicionar ou remover' },
];
