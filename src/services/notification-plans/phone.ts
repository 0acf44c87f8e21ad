import { formatPhone } from '@/core/text';
import type { Phone, PhoneNumber } from './operations';

const REGEX_DDD_NUMBER = /^\((?<ddd>\d{2})\)(?<telephoneStart>\d{4,5})-(?<telephoneEnd>\d{4})$/;

/** Reads "(61)99999-0000". Returns undefined for any other format. */
export function readPhone(numberWithMask: string): Phone | undefined {
  const { ddd, telephoneStart, telephoneEnd } = REGEX_DDD_NUMBER.exec(numberWithMask)?.groups ?? {};
  return ddd ? { DDD: ddd, number: telephoneStart + telephoneEnd, numberWithMask } : undefined;
}

/** Not every list of phones contains the number as it is shown. */
export const writePhone = ({ DDD, number }: PhoneNumber) => formatPhone(`${DDD}${number}`);
