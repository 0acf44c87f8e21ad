/*
 * Plays a customer's rating against the sandbox bank and checks what is sent and when the screen
 * closes. The screen gets a fake goBack, so that leaving it can be counted.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { OverlayHost } from '@/design-system/overlay';
import { prepareStage, press, see } from '@/journeys/flow/testing';
import { answer, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { sendRating } from './operations';
import ServiceRatingScreen from './ServiceRatingScreen';
import { menu } from './sandbox';

prepareStage();

const open = (params: object) => {
  const goBack = vi.fn();
  render(
    <>
      <ServiceRatingScreen navigation={{ goBack } as any} route={{ name: 'ServiceRatingScreen', params }} />
      <OverlayHost />
    </>,
  );
  return goBack;
};

test('only sends reasons that belong to the stars, and keeps the selection if the bank fails', async () => {
  const sent: object[] = [];
  const { bank, logIn } = startSandbox({ answers: [answer(sendRating, ({ body }) => void sent.push(body))] });
  await logIn('marina');
  const setInitStar = vi.fn();
  const goBack = open({ ...menu[0].params, rating: 2, parameters: { protocolo: 7 }, setInitStar });
  await press('Demorou para responder');
  // Going from 2 to 5 stars drops the reason chosen above, which belongs to 1 to 3 stars.
  fireEvent.click(screen.getByLabelText('5 estrelas'));
  await press('Respondeu rápido');
  // Pressing the star that is already chosen must not clear the new reason.
  fireEvent.click(screen.getByLabelText('5 estrelas'));

  // After the failure, the rating is sent again without choosing anything anew, which shows that
  // the selection was kept.
  const recover = bank.misbehave(sendRating, 'fail');
  await press('Enviar avaliação');
  await see('Sem confirmação');
  expect(goBack).not.toHaveBeenCalled();
  recover();
  await press('OK');
  await press('Enviar avaliação');
  await see('Obrigado pela sua avaliação');
  // "Respondeu rápido" is the third reason of the sandbox's survey, so its code is 3. The failed
  // attempt leaves no entry.
  expect(sent).toEqual([{ protocolo: 7, quantidadeEstrela: 5, listaMotivo: [3] }]);
  await waitFor(() => expect([goBack, setInitStar].map(({ mock }) => mock.calls.length)).toEqual([1, 1]));
});

test('the customer can leave, whatever a message has sent', async () => {
  await startSandbox().logIn('marina');
  // The text in place of a function would throw if it were called, and the customer would be stuck
  // after sending.
  const goBack = open({ rating: 5, setInitStar: 'x' });
  await press('Enviar avaliação');
  await see('Obrigado pela sua avaliação');
  expect(goBack).toHaveBeenCalledOnce();
});
