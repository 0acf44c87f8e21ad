import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';

/** Keeps what it holds above the phone's keyboard. */
export function KeyboardSpace(props: KeyboardAvoidingViewProps) {
  return <KeyboardAvoidingView behavior="padding" {...props} />;
}
