import { isJson } from '@/core/text';

/** A named entry point of the application. Messages, banners and notifications use its code instead of a screen's name. */
export interface OperationRecord {
  opr: string;
  /** True for screens, false for an action of the phone's native renderer. */
  rn: boolean;
  target: string;
  targetBundle: string;
  loginRequired: boolean;
  /** By default the device must be authorised. */
  checkAuthorization?: boolean;
  params: object | [];
}

export const CHECK_AUTHORIZATION = { YES: true, NO: false } as const;

/** Operations that callers treat specially. */
export const OPR_CODES = { pg: 'pg', payment: 'payment', pdfReader: 'pdfReader', tfc: 'tfc' } as const;

export const OperationRecord = {
  create(
    rn: boolean,
    opr: string,
    targetBundle: string,
    target: string,
    loginRequired: boolean,
    checkAuthorization?: boolean,
    paramsJson?: string,
  ): OperationRecord {
    const params = (paramsJson && isJson(paramsJson) && JSON.parse(paramsJson)) || [];
    return { rn: Boolean(rn), opr, targetBundle, target, loginRequired, checkAuthorization, params };
  },
};
