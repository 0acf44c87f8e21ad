import type { Option } from '@/design-system/components/choice/options';
import { withCaptcha } from '../../core/captcha';
import { type OfAccountTask, opening } from '../../core/operations';
import { type Listed, optionsOf } from '../form/options';

export interface Occupation {
  codigoOcupacao: number;
  codigoNaturezaOcupacao: number;
  codigoTipoEmpregador?: number;
  codigoNivelCargo?: number;
  /** In reais per month. */
  valorRenda?: number;
  anoInicioOcupacao?: number;
}

/** Codes for the bank's internal use, for example "not informed". */
const NOT_OFFERED = ['997', '998', '999'];

export const listProfessions = opening.post<
  void,
  Option[],
  { listaOcupacao?: Listed<'codigoOcupacao', 'textoDescricaoOcupacaoMasculino'> }
>('v1/ocupacao/profissoes', {
  read: ({ listaOcupacao }) =>
    optionsOf(listaOcupacao, 'codigoOcupacao', 'textoDescricaoOcupacaoMasculino').filter(({ id }) => !NOT_OFFERED.includes(id)),
});
export const listNatures = opening.post<{ codigoOcupacao: number }, Option[], { listaNatureza?: Listed<'codigo', 'texto'> }>(
  'v1/ocupacao/naturezas',
  { read: ({ listaNatureza }) => optionsOf(listaNatureza, 'codigo', 'texto') },
);
export const listEmployerTypes = opening.post<void, Option[], { listaEmpregador?: Listed<'codigo', 'texto'> }>(
  'v1/ocupacao/tipos-empregador',
  { read: ({ listaEmpregador }) => optionsOf(listaEmpregador, 'codigo', 'texto') },
);
export const listPositions = opening.post<
  { codigoNaturezaOcupacao: number },
  Option[],
  { listaCargo?: Listed<'codigoNivelCargoResposta', 'textoDescricaoNivelCargoResposta'> }
>('v1/ocupacao/cargos', {
  read: ({ listaCargo }) => optionsOf(listaCargo, 'codigoNivelCargoResposta', 'textoDescricaoNivelCargoResposta'),
});
export const listIncomeProofs = opening.post<
  void,
  Option[],
  { listaComprovante?: Listed<'codigoTipoComprovanteRenda', 'textoDescricaoComprovanteRenda'> }
>('v1/ocupacao/tipos-comprovante', {
  read: ({ listaComprovante }) => optionsOf(listaComprovante, 'codigoTipoComprovanteRenda', 'textoDescricaoComprovanteRenda'),
});

export const saveOccupation = opening.post<OfAccountTask & Occupation>('v1/ocupacao/gravar', { changes: 'draft' });

/** The registered income. `referencia` is the month in which the customer stated it. */
export const requestIncome = opening.post<OfAccountTask, { profissao?: string; renda?: number; referencia?: string }>(
  'v1/renda/consultar',
  withCaptcha,
);
/** Also completes the task, unless the customer states their income for the first time. */
export const saveIncome = opening.post<OfAccountTask & { valorRenda: number }>('v1/renda/gravar', { changes: 'draft' });
