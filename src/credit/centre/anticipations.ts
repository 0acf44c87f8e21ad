/*
 * Builds the entries for getting money in advance: the thirteenth salary, the tax refund and FGTS
 * withdrawals. An entry shows if the customer has a line of its family; the tax refund also shows
 * in its pilot. Salary and refund lead into the contracting flow and FGTS to its own screen, but
 * in the pilot the refund goes to the native renderer before the lines are looked at.
 */
import { inPilot } from '@/core/features';
import { KovRenderer, type Navigation } from '@/core/navigation';
import { choose } from '@/journeys/asking/choose';
import type { Entry } from '@/journeys/entries';
import { beginContracting } from '../contracting/flow';
import { CreditLineCodes, CreditPilots } from '../lines/codes';
import type { CreditLine } from '../lines/line';
import { type Family, isOfFamily } from '../lines/registry';
import { trackingOf } from '../shared/events';

const { ANTECIPE_IRPF, ANTECIPE_DECIMO } = CreditLineCodes;

const typesRefund = () =>
  choose({
    title: 'Você tem o recibo da sua declaração?',
    text: 'Com o valor do recibo, podemos antecipar mais.',
    options: [
      { label: 'Sim, informar o valor do recibo', value: true },
      { label: 'Continuar sem o recibo', value: false },
    ],
  });

async function anticipateRefund(lines: CreditLine[], navigation: Navigation) {
  if (inPilot(CreditPilots.NOVA_IRPF)) {
    return KovRenderer.render('tela/AntecipeSeusCreditos/listarLinhasFGTS', { codLinhaCredito: String(ANTECIPE_IRPF) });
  }
  const line = lines.find((each) => isOfFamily(each, 'tax refund'));
  // The question comes only if the line permits a receipt. Otherwise this is `false` without
  // asking, and contracting begins with the code of the line alone.
  const beginsWithRefund = line?.permiteInformarReciboIRPF === true && (await typesRefund());
  // `undefined` means that the question was left without a choice, so nothing opens. It must be
  // kept apart from `false`, which continues without the receipt.
  if (beginsWithRefund === undefined) return;
  // A true answer implies that `line` was found, because the `&&` above stops at `false` without
  // one.
  beginContracting(beginsWithRefund ? { line, beginsWithRefund } : { onlyLine: ANTECIPE_IRPF }, navigation);
}

export function anticipations(lines: CreditLine[]): Entry[] {
  const lineOf = (family: Family) => lines.find((line) => isOfFamily(line, family));
  return [
    {
      id: 'thirteenth',
      iconName: 'calendar-dollar',
      label: '13º salário',
      description: 'Receba agora e pague quando ele cair',
      visibleWhen: () => lineOf('thirteenth') !== undefined,
      target: (navigation) => beginContracting({ onlyLine: ANTECIPE_DECIMO }, navigation),
    },
    {
      id: 'tax refund',
      iconName: 'file-dollar',
      label: 'Restituição do IRPF',
      description: 'Pague de uma vez, quando a restituição sair',
      visibleWhen: () => lineOf('tax refund') !== undefined || inPilot(CreditPilots.NOVA_IRPF),
      target: (navigation) => void anticipateRefund(lines, navigation),
    },
    {
      id: 'fgts',
      iconName: 'coins',
      label: 'Saque aniversário FGTS',
      description: 'Antecipe até 10 ciclos do seu saque aniversário',
      visibleWhen: () => lineOf('fgts') !== undefined,
      target: (navigation) =>
        navigation.navigate('CentralCreditFGTSAnticipation', trackingOf(lineOf('fgts')?.codigoLinhaCredito)),
    },
  ];
}
