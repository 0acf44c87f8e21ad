/*
 * Connects the code gate to a screen's callback, with one gate for the component's whole life. The
 * gate stays busy until the callback's promise settles, and a failure on the way becomes an alert
 * instead of reaching the caller.
 */
import { useRef, useState } from 'react';
import type { QrLinkCodeTypes } from '@/core/operations';
import { KovAlert } from '../overlays/KovAlert';
import { createCodeGate } from './code-gate';
import type { CodeRead } from './code-read';
import { QrCodeController } from './QrCodeController';

export type OnReceivedData = (code: string, read: { type?: QrLinkCodeTypes; value: string }) => void | Promise<void>;

/** Codes of bills are reported as they are. For all others their type is determined first. */
export function useCodeGate(onReceivedData?: OnReceivedData) {
  // The gate is created once, so it reads the newest callback from this ref instead of keeping the
  // first one.
  const latest = useRef(onReceivedData);
  latest.current = onReceivedData;
  const [gate] = useState(() => {
    const tell = async (value: string, type?: QrLinkCodeTypes) => latest.current?.(value, { type, value });
    const handle = async ({ type, data }: CodeRead) => {
      if (type === 'itf') return tell(data);
      let told: Promise<void> | undefined;
      const controller = new QrCodeController({
        successCallback: (value, kind) => {
          told = tell(value, kind);
        },
      });
      // `told` is set by the success callback, so it can only be awaited after the controller has
      // finished.
      await new Promise<void>((finish) => controller.onQrCodeRead(data, finish));
      await told;
    };
    return createCodeGate((code) =>
      handle(code).catch(() => KovAlert.alert('Não foi possível usar este código. Tente de novo.', 'ERROR')),
    );
  });
  return gate;
}
