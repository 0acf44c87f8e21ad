/*
 * Runs the limit and night screens against the sandbox bank and checks what a customer reads when
 * a phone is new, a request fails or an answer gets lost. start logs a customer in, puts a gateway
 * before the bank and returns a function that renders a screen. A test first sets the gateway's
 * answers or the parameters, then shows the screen, since requests go out and flags are read as it
 * renders.
 */
import { configure, render, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { BASE_BUNDLE } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { findNews } from '@/core/publisher/operations';
import { bankChanged } from '@/core/query';
import { QelParametersPersistenceAS } from '@/core/storage';
import { OverlayHost } from '@/design-system/overlay';
import { press, pressEnter, type } from '@/journeys/flow/testing';
import { answering, hurry, lostAfter, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { beginIn } from '../shared/testing';
import ConsultLimits from './ConsultLimits';
import PixNightTimeChange from './night/PixNightTimeChange';
import PixNightTimeSuccess from './night/PixNightTimeSuccess';
import { changePixLimits, consultAvailablePixLimits, consultPixLimits, getPixNightTime, searchTime } from './operations';
import PixLimitsChange from './PixLimitsChange';

beforeEach(hurry);
// The clock runs faster here, so this is only a few real seconds.
configure({ asyncUtilTimeout: 1_000_000 });

async function start(who: 'marina' | 'bento' = 'marina') {
  const customer = pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn(who);
  const navigation = { navigate: vi.fn(), goBack: vi.fn(), addListener: () => () => {} };
  // Alerts and bottom sheets are drawn by OverlayHost, next to the screen. Without it, a test
  // couldn't find or press their buttons.
  const show = (Screen: ComponentType<any>) =>
    render(
      <>
        <Screen navigation={navigation as unknown as Navigation} route={{ params: {} }} />
        <OverlayHost />
      </>,
    );
  return { customer, gateway: standBefore(bank), show, ...navigation };
}

const down = answering(503, { error: 'Fora do ar' });

it.each(['Alterar limites', 'Horário noturno'])(
  'doesn\'t let a newly released phone open "%s", and says until when',
  async (way) => {
    const { show, navigate, gateway } = await start('bento');
    // Without this parameter, the line with the night hours has no press handler, and the second
    // case would have nothing to press.
    QelParametersPersistenceAS.qelParameters = { ALTERA_PIX_NOTURNO: 'S' };
    show(ConsultLimits);
    await press(way);
    await screen.findByText(/A carência vai até \d\d\/\d\d\/\d{4}/);
    await press('ENTENDI');
    expect(navigate).not.toHaveBeenCalled();
    expect(gateway.sent(consultPixLimits)).toBe(0);
    // The parameters outlast a test. Another one below expects the night hours not to be
    // pressable, so they are emptied here.
    QelParametersPersistenceAS.qelParameters = {};
  },
);

it("goes back if the limits can't be loaded", async () => {
  const { show, goBack, gateway } = await start();
  gateway.at(consultAvailablePixLimits, down);
  show(ConsultLimits);
  await waitFor(() => expect(goBack).toHaveBeenCalledTimes(1));
});

it('shows the current limits again if the answer to a change gets lost', async () => {
  const { show, gateway, customer } = await start();
  // The bank carries out the change and only the answer is lost, so the reload has to find the new
  // limit.
  gateway.at(changePixLimits, lostAfter);
  show(PixLimitsChange);
  // The last two digits are cents: 10000 becomes R$ 100,00.
  await type('Diurno', '10000');
  await press('Continuar');
  await type(/^Senha/, '11223344');
  await pressEnter();
  await screen.findByText('Limite atual: R$ 100,00');
  expect(customer.saw.join()).toContain('nada será feito duas vezes');

  // With the line cut, bankChanged makes the screen reload and fail. The fields stay, but their
  // hint no longer claims a current limit. Once the line is back, the hint returns without another
  // step by the test.
  const mendLine = gateway.cutLine();
  bankChanged();
  await screen.findAllByText('Não foi possível consultar o limite atual');
  mendLine();
  await screen.findByText('Limite atual: R$ 100,00');
});

it("uses the usual night hours if only those can't be loaded, and offers to change them only with the parameter", async () => {
  const { show, goBack, gateway, customer } = await start();
  gateway.at(getPixNightTime, down);
  show(ConsultLimits);
  await waitFor(() => expect(customer.saw).toHaveLength(1));
  expect(screen.getByText('Das 20h às 06h').closest('[role="button"]')).toBeNull();
  expect(goBack).not.toHaveBeenCalled();
});

it('explains the night hours first in the base bundle, and loads the options when they are needed', async () => {
  const { show, gateway } = await start();
  beginIn(BASE_BUNDLE);
  show(PixNightTimeChange);
  await screen.findByText('Você escolhe quando a noite começa');
  await press('ENTENDI');
  expect(gateway.sent(searchTime)).toBe(0);
  await press('Escolher outro horário');
  await screen.findByText('Das 22h às 06h');
});

it('offers the start times of the night', async () => {
  const { show, gateway } = await start();
  gateway.at(searchTime, answering(200, { horarios: ['210000', '230000'] }));
  show(PixNightTimeChange);
  await screen.findByText('Das 21h às 6h');
  screen.getByText('Das 23h às 6h');
});

it("says that a new start of the night isn't valid yet", async () => {
  const { show, gateway } = await start();
  // The bank sends both starts: the new one is shown as the customer's choice, the one still in
  // force as the start until then.
  const waiting = { inicioHorarioVigente: '200000', inicioHorarioNovo: '220000', fimHorarioVigente: '060000' };
  gateway.at(getPixNightTime, answering(200, { horarios: [waiting] }));
  show(PixNightTimeChange);
  await screen.findByText('Seu horário: das 22h às 6h. Até a mudança valer, começa às 20h.');
});

it("uses built-in texts for the result if the published ones aren't valid JSON", async () => {
  const { show, gateway, customer } = await start();
  // The texts are read as JSON from the summary. Markup in its place can't be parsed, which leads
  // to the built-in ones.
  gateway.at(findNews, answering(200, [{ resumo: '<p>' }]));
  show(PixNightTimeSuccess);
  await waitFor(() => expect(customer.saw).toContain('no loader'));
  await screen.findByText('Recebemos seu pedido');
  await press('Saiba mais');
  await screen.findByText('Sobre o horário noturno');
});
