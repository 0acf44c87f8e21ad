import { useEffect, useState } from 'react';
import { PermissionsAndroid, Platform } from 'react-native';

const CHECK_TIME = 5000;

type Answer = 'granted' | 'refused' | 'blocked';

async function ask(): Promise<Answer> {
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA);
  return answer === 'granted' ? answer : answer === 'never_ask_again' ? 'blocked' : 'refused';
}

/**
 * Asks for permission when the reader opens. After a refusal we don't ask again by ourselves, but check regularly whether the
 * customer has changed the settings. iPhones ask automatically when the camera starts.
 */
export function useCameraPermission(): Answer | undefined {
  const [answer, setAnswer] = useState<Answer | undefined>(Platform.OS === 'android' ? undefined : 'granted');

  useEffect(() => {
    if (Platform.OS !== 'android') return;
    let isOpen = true;
    const hear = (heard: Answer) => isOpen && setAnswer(heard);
    ask().then(hear, () => hear('refused'));
    return () => {
      isOpen = false;
    };
  }, []);

  useEffect(() => {
    if (!answer || answer === 'granted') return;
    const look = () =>
      PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS.CAMERA).then(
        (isGranted) => isGranted && setAnswer('granted'),
        () => {},
      );
    const timer = setInterval(look, CHECK_TIME);
    return () => clearInterval(timer);
  }, [answer]);

  return answer;
}
