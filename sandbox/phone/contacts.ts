import type { NativeModules } from '@/core/shell';

/** Browsers don't have an address book, so this provides one with sample contacts. */
export function createContacts(agree: (question: string) => Promise<boolean>): NativeModules['KovRNContacts'] {
  let isAllowed = false;
  return {
    isAllowed: async () => isAllowed,
    async requestPermission() {
      isAllowed ||= await agree('Permitir que o Kov acesse seus contatos?');
      return isAllowed;
    },
    async getAll() {
      if (!isAllowed) throw new Error('The customer has not allowed it');
      return (await import('./sample-contacts')).sampleContacts;
    },
  };
}
