/*
 * Tests how a young customer asks for money, from the choice of the adult to sharing the request,
 * against a sandbox bank. Each test calls start for a new sandbox with Lia logged in, then changes
 * single answers through the gateway or spies on the phone's file functions. Some tests render a
 * screen, others call requestMoney or shareRequest directly. Results are checked where they
 * arrive: in the bank's charges, the phone's inbox, the calls for sharing or the text on the
 * screen.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, onTestFinished, vi } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { Money } from '@/core/text';
import { OverlayHost } from '@/design-system/overlay';
import { answering, hurry, pretendKit, standBefore, without } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { createPixDynamicRequest, getTransactionsRequests } from '../../charges/operations';
import { chargesOf, codeOf } from '../../charges/record/sandbox';
import { getUserKeys } from '../../keys/operations';
import { REQUEST_PAGE } from '../link';
import { listaAgenciaContaPushCadastrado, listResponsibles } from '../operations';
import PixRequestMoney from './PixRequestMoney';
import PixRequestMoneyDependentQRCode from './PixRequestMoneyDependentQRCode';
import { type CreatedRequest, requestMoney } from './request';
import { shareRequest } from './shareRequest';

/**
 * The pilots are set before the login, so that they are in place when Lia's session begins. The
 * gateway stands before the same bank that the test inspects.
 */
async function start(pilots: string[] = []) {
  const customer = pretendKit();
  const sandbox = startSandbox();
  sandbox.bank.customers.lia.pilots = pilots;
  return { ...sandbox, customer, lia: await sandbox.logIn('lia'), gateway: standBefore(sandbox.bank) };
}

/**
 * A finished request for the tests that don't need to create one. The text is empty and the number
 * is 7, which is where the file name Pix_7.png comes from further down.
 */
const made = (more?: Partial<CreatedRequest>): CreatedRequest => ({
  serviceResponse: { idSolicitacao: 7, qrcode: '000201', imagemQrcode: 'iVBORw==' },
  textoSolicitacao: '',
  codigoClienteVinculoDevedor: 700100101,
  responsibleName: 'Marina Duarte Alves',
  amount: Money.cents(10),
  ...more,
});

// Two kinds of failure are told apart: after a 500 the customer can only try again, after a 422
// the bank's own message appears together with the button to register a key.
it("whoever is refused the list of keys can register one, but isn't told that there is none", async () => {
  const { gateway } = await start();
  gateway.at(getUserKeys, answering(500));
  render(
    <>
      <PixRequestMoney route={{ name: 'PixRequestMoney', params: {} }} navigation={{ goBack() {} } as Navigation} />
      <OverlayHost />
    </>,
  );
  const again = await screen.findByText('Tentar de novo');
  const offer = 'Para pedir dinheiro você precisa cadastrar uma chave Pix.';
  // A failed request says nothing about the number of keys, so the offer for customers without one
  // must not appear.
  expect(screen.queryByText(offer)).toBeNull();
  gateway.at(getUserKeys, answering(422, { error: 'Consulta suspensa' }));
  fireEvent.click(again);
  await screen.findByText('Consulta suspensa');
  screen.getByText('Cadastrar chave');
  expect(screen.queryByText(/ainda não tem/)).toBeNull();
  // The adults stay hidden as long as there is no key to receive the money.
  expect(screen.queryByText(/Marina/)).toBeNull();
});

it('creates one marked charge for the adult, and finds it if the response is lost', async () => {
  const { bank, lia, gateway } = await start();
  const [responsible] = await listResponsibles();
  const before = chargesOf(bank, lia).length;
  onTestFinished(hurry());
  // The request gets through and the bank creates the charge, but the app sees a 504 instead of
  // the answer. requestMoney then has to find the charge by its conciliation identifier.
  gateway.at(createPixDynamicRequest, (pass) => pass().then(() => answering(504)(pass)));
  // The bank may list the charges without counting them.
  gateway.at(getTransactionsRequests, without('quantidadeRegistro'));
  // The spaces around the reason test the trimming: both the charge and the result must have it
  // without them.
  const created = await requestMoney({ responsible, key: lia.mainHolder.document }, Money.cents(1234.56), ' tênis ', () => {});

  const all = chargesOf(bank, lia);
  // Exactly one more charge: a repeated request after the lost answer would make it two.
  expect(all).toHaveLength(before + 1);
  // 1234.56 reais have to arrive as 123456 cents. The identifier is 12 fixed letters and at most
  // 13 more characters, enough for the 13 digits of Date.now().
  expect(all[0]).toMatchObject({
    name: 'tênis',
    amount: 123_456,
    isSingle: true,
    debtor: { document: bank.customers.marina.mainHolder.document },
    conciliation: expect.stringMatching(/^QRCODEBROTAL\w{1,13}$/),
  });
  expect(created).toMatchObject({ serviceResponse: { qrcode: codeOf(all[0]) }, description: 'tênis' });
});

it('sends the request once to each adult who has notifications turned on, with a link to it', async () => {
  const { bank, lia, phone } = await start();
  // The second holder of a joint account.
  lia.guardians.push(bank.customers.bento.users[1]);
  // Only setInterval is replaced. Promises, setTimeout and the date stay real, so the requests
  // below can finish normally.
  vi.useFakeTimers({ toFake: ['setInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const inbox = phone.KovRNNotificationManager;
  // Filters by title, so that other messages in the inbox don't affect the result.
  const requests = async (): Promise<Record<string, string>[]> =>
    JSON.parse(await inbox.getMessages()).filter(({ titulo }: { titulo: string }) => titulo === 'Lia pediu dinheiro');
  expect(await requests()).toEqual([]);

  for (const responsible of await listResponsibles())
    await requestMoney({ responsible, key: lia.mainHolder.document }, Money.cents(45.9), 'livro', () => {});
  // The listener is added before the timer advances, otherwise the event could pass unnoticed and
  // the promise would never resolve.
  await new Promise((hasCome) => {
    inbox.addListener('UpdateMessagesScreen', hasCome);
    vi.advanceTimersToNextTimer();
  });
  const messages = await requests();
  // The array must match in length too, so a repeated message or one for a further adult fails
  // here. The second entry is for the second holder of the joint account.
  expect(messages).toMatchObject([
    { conta: '456789', mensagem: 'R$ 45,90: livro' },
    { conta: '331082', titularidade: '2' },
  ]);
  // The newest charge comes first, so index 2 is the one created two requests before the last.
  expect(JSON.parse(messages[0].operacaoReact)).toEqual({ opr: 'PIXCCJ', qrcode: codeOf(chargesOf(bank, lia)[2]) });
  await inbox.deleteMessages(messages.map(({ codigoDoPush }) => codigoDoPush));
  expect(await requests()).toEqual([]);
});

// The second row has no reason, so the sentence ends right after "pediu dinheiro". Its code
// contains quotation marks, which must stay escaped within the qrcode value so that opr remains
// PIXCCJ.
it.each([
  ['livro', '000201', ' para comprar o livro.', 'rn={"opr":"PIXCCJ","qrcode":"000201","origin":0}'],
  [undefined, 'JOÃO","opr":"PG', '.', 'rn={"opr":"PIXCCJ","qrcode":"JOÃO\\",\\"opr\\":\\"PG","origin":0}'],
])('shares a request for %s with the code %s in its link', async (description, qrcode, ending, payload) => {
  const { phone } = await start();
  parameters.qelParameters = { [REQUEST_PAGE]: 'https://page/#/' };
  const shared = vi.spyOn(phone.KovRNFiles, 'shareText').mockResolvedValue();
  await shareRequest(made({ description, serviceResponse: { idSolicitacao: 7, qrcode } }));
  // Buffer encodes the text as UTF-8 before Base64, so the "Ã" in the second row also checks that
  // the app uses the same bytes.
  const link = `https://page/#/${Buffer.from(payload).toString('base64')}`;
  expect(shared).toHaveBeenCalledWith({ message: `Kov: Lia Duarte Alves pediu dinheiro${ending}\n\nLink da cobrança:\n${link}` });
});

it('shares the image if the bank has no web page, and nothing without a code', async () => {
  const { phone, customer } = await start();
  // Without the parameter linkTo returns undefined, and shareRequest falls back to the picture.
  parameters.qelParameters = {};
  const shared = vi.spyOn(phone.KovRNFiles, 'shareFile').mockResolvedValue();
  // Without a code there is only a message. The single call expected at the end proves that this
  // attempt shared nothing.
  await shareRequest(made({ serviceResponse: { idSolicitacao: 7 } }));
  expect(customer.saw).toEqual(['Houve um problema ao recuperar os dados do QRCode.']);
  await shareRequest(made());
  expect(shared.mock.calls).toMatchObject([[{ fileName: 'Pix_7.png' }]]);
});

const PILOT = ['PIX_ALERTA_JOVEM_PUSH_RESPONSAVEL'];

// Each row has the pilots, the adult, the expected number of lookups and the advice. Adult 404 is
// unknown to the bank, so the lookup fails; without the pilot there is no lookup at all.
it.each([
  [PILOT, 700100101, 1, /vai receber um aviso/],
  [PILOT, 700600601, 1, /não recebe avisos/],
  [PILOT, 404, 1, /^Compartilhe o pedido com Marina/],
  [[], 700100101, 0, /^Compartilhe o pedido com Marina/],
])('with the pilots %j says what is known about the notifications of customer %i', async (pilots, adult, requests, text) => {
  const { phone, gateway, customer } = await start(pilots);
  const saved = vi.spyOn(phone.KovRNFiles, 'save').mockResolvedValue();
  const navigation = { addListener: () => () => {}, getState: () => ({ routes: [] }) } as unknown as Navigation;
  // The text goes into the file name, so this one tests that a leading dot and a slash don't end
  // up there.
  const params = made({ codigoClienteVinculoDevedor: adult, textoSolicitacao: '../livro' });
  render(<PixRequestMoneyDependentQRCode navigation={navigation} route={{ name: 'PixRequestMoneyDependentQRCode', params }} />);
  // The neutral advice is already there in the first render. Without waiting for the error, this
  // row would pass before the bank has answered.
  if (adult === 404) await waitFor(() => expect(customer.saw.join()).toMatch(/não localizado/));
  await screen.findByText(text);

  fireEvent.click(screen.getByText('Salvar'));
  await waitFor(() => expect(customer.saw).toContain('O arquivo foi salvo com sucesso'));
  expect(saved.mock.lastCall?.[0].fileName).toMatch(/^[^./][^/]*_7\.png$/);
  expect(gateway.sent(listaAgenciaContaPushCadastrado)).toBe(requests);
});
