export const Base64Util = {
  stripBase64NewLineCharacter: <T extends string | null | undefined>(text: T) => text?.replaceAll('\n', '') ?? text,
};

export const removePoint = (text = ''): string => text.replaceAll('.', '');
