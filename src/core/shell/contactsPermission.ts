export async function askForContacts(): Promise<boolean> {
  const answer = await (await import('react-native-contacts')).default.requestPermission();
  return answer === 'authorized' || answer === 'limited';
}

/**
 * Asks for the permission, which iPhones only do once. The package has a check that doesn't, but it never ends if the customer hasn't
 * answered yet or has only allowed some contacts.
 */
export const mayReadContacts = askForContacts;
