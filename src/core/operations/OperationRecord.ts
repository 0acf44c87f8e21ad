import { StringUtil } from '@/core/text';

/** A named entry point of the application: its code stands in messages, banners and notifications in place of a screen. */
export interface OperationRecord {
  opr: string;
  /** The target is a screen, not an action for the phone's own renderer. */
  rn: boolean;
  target: string;
  targetBundle: string;
  loginRequired: boolean;
  /** Absent: the device must be authorised. */
  checkAuthorization?: boolean;
  params: object | [];
}

export const CHECK_AUTHORIZATION = { YES: true, NO: false } as const;

/** Codes that callers treat in their own way. */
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
    const params = (paramsJson && StringUtil.isJsonString(paramsJson) && JSON.parse(paramsJson)) || [];
    return { rn: Boolean(rn), opr, targetBundle, target, loginRequired, checkAuthorization, params };
  },
};
