import { DateUtil } from '@/core/date';
import { ANY, answer, dayText, refuse } from '@/sandbox';
import { titlePrice } from '../../bills/company/sandbox';
import { DdaConstants } from '../shared/constants';
import { bestDay, numberOf, slipOf } from '../shared/sandbox';
import { getBillByBarCode } from './operations';

export const answers = [
  answer(
    getBillByBarCode,
    (visit) => {
      const { bank, body } = visit;
      const slip = slipOf(visit, numberOf(bank, bank.slips.find(body.codigoBarraCobranca)));
      const isBest = body.codServico === DdaConstants.A67_CODE_SERVICE_BEST_DATE;
      if (isBest === Boolean(body.data)) throw refuse(400, 'Requisição inválida: data');
      const day = isBest ? bestDay(bank, slip) : DateUtil.newDate(body.data);
      return { dataSugerida: dayText(isBest ? day : bank.clock.now()), ...titlePrice(bank.slips.priceOn(slip, day)) };
    },
    { fields: { codigoBarraCobranca: ANY, codServico: ANY } },
  ),
];
