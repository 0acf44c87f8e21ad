import { KeyboardAvoidingView, type ViewProps } from 'react-native';

/** Keeps what it holds above the phone's keyboard. */
export function KeyboardSpace(props: ViewProps) {
  return <KeyboardAvoidingView behavior="padding" {...props} />;
}
