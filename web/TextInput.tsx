import type { TextInputProps } from 'react-native';
import { TextInput as Original } from 'react-native-web';

/** The enter key closes a phone's keyboard. On a computer, the field would only lose the focus. */
function Field(props: TextInputProps) {
  const stays = !props.multiline && !matchMedia('(pointer: coarse)').matches;
  return <Original submitBehavior={stays ? 'submit' : undefined} {...props} />;
}

export const TextInput = Object.assign(Field, { State: Original.State });
