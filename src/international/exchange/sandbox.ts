import { DateUtil } from '@/core/date';
import { answer, type MenuEntry } from '@/sandbox';
import { CANAL, SYSTEM } from './codes';
import * as exchange from './operations';

export const answers = [
  answer(
    exchange.listarTaxasCambio,
    ({ bank }) => ({
      response: {
        tabOcr: [
          {
            txDcrMoe: 'TAXA DOLAR DOS ESTADOS UNIDOS',
            vlTaxVnd: 5.4213,
            vlTaxCmpr: 5.3127,
            vlTaxEspc: 5.6804,
            tsCtc: DateUtil.format(bank.clock.now(), 'YYYY-MM-DDTHH:mm:ss'),
          },
        ],
      },
    }),
    { fields: { cdCnlE: CANAL } },
  ),
  answer(exchange.consultarDisponibilidade, () => ({ response: { codigoIndicadorSistemaFechamento: 'N' } }), {
    fields: { codigoInterfaceCanal: CANAL, siglaSistema: SYSTEM },
  }),
  answer(exchange.InserirLogArq3, () => ({})),
];

export const menu: MenuEntry[] = [
  {
    group: 'Câmbio e exterior',
    place: 10,
    text: 'Central de câmbio',
    description: 'Enviar e receber dinheiro do exterior',
    screen: 'ExchangeHome',
    kinds: ['PF', 'PJ'],
    movesMoney: true,
  },
];
