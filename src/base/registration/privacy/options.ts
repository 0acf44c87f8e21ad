/*
 * Holds the content of the privacy menu: the options with the screens they open, and cards with
 * general information. An option carries a ready navigation record, so whoever shows it needs no
 * knowledge of routes or parameters. Report, portability and deletion share one route and differ
 * in the kind they pass, whereas correction leads to the registration, because customers do that
 * themselves.
 */
import { type NavigationRecord, screenRecord } from '@/core/navigation';
import { SCREEN_FOR_REGISTRATION } from '../SCREEN_FOR_REGISTRATION';
import { type RequestKind, TipoAtendimento } from './texts';

/**
 * The parameter must keep this name, since `PrivacyRequestScreen` reads it to choose its text. The
 * type admits only kinds that have an entry in `requests`.
 */
const toRequest = (codigoTipoAtendimento: RequestKind) => screenRecord('PrivacyRequest', { codigoTipoAtendimento });

export interface PrivacyOption {
  id: string;
  label: string;
  iconName: string;
  target: NavigationRecord;
}

/**
 * A constant, so that this option can be found by its id without repeating the string.
 */
export const MY_REQUESTS = 'requests';

/** The customer's rights, sorted for two columns. */
export const listOptions: PrivacyOption[] = [
  { id: 'report', label: 'Ver meus dados', iconName: 'file-document', target: toRequest(TipoAtendimento.COMPLETO) },
  { id: 'portability', label: 'Levar meus dados', iconName: 'ui-share', target: toRequest(TipoAtendimento.PORTABILIDADE) },
  { id: 'correction', label: 'Corrigir meus dados', iconName: 'ui-edit', target: screenRecord(SCREEN_FOR_REGISTRATION) },
  { id: 'deletion', label: 'Excluir meus dados', iconName: 'ui-delete', target: toRequest(TipoAtendimento.EXCLUSAO) },
  { id: 'opposition', label: 'Oposição e revisão', iconName: 'seguranca-user-profile', target: screenRecord('OppositionReview') },
  { id: MY_REQUESTS, label: 'Meus pedidos', iconName: 'ui-clock', target: screenRecord('PrivacyRequests') },
];

/** General information about privacy. */
export const listCarrousel = [
  {
    id: 'why',
    iconName: 'seguranca-user-profile',
    title: 'Seus dados são seus',
    text: 'Aqui você decide o que fazemos com eles.',
  },
  {
    id: 'fraud',
    iconName: 'user-check',
    title: 'Dados em dia protegem você',
    text: 'Com eles reconhecemos quem tenta se passar por você.',
  },
  { id: 'answer', iconName: 'ui-clock', title: 'Tudo em um só lugar', text: 'Acompanhe cada pedido em Meus pedidos.' },
];
