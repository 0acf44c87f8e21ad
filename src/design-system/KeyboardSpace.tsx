import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';

/** Moves its content up when the phone's keyboard opens. */
export function KeyboardSpace(props: KeyboardAvoidingViewProps) {
  return <KeyboardAvoidingView behavior="padding" {...props} />;
}
