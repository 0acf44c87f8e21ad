import { type RefObject, useEffect, useState } from 'react';
import { PermissionsAndroid, Platform } from 'react-native';
import type { CameraApi } from 'react-native-camera-kit';

const CHECK_TIME = 5000;
const IPHONE_CHECK_TIME = 1000;

type Answer = 'granted' | 'refused' | 'blocked';

async function ask(): Promise<Answer> {
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA);
  return answer === 'granted' ? answer : answer === 'never_ask_again' ? 'blocked' : 'refused';
}

/**
 * Asks for permission when the reader opens. After a refusal we don't ask again by ourselves, but check regularly whether the
 * customer has changed the settings. iPhones ask automatically when the camera starts.
 */
export function useCameraPermission(
  camera: RefObject<Pick<CameraApi, 'checkDeviceCameraAuthorizationStatus'> | null>,
): Answer | undefined {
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

  // After a refusal, an iPhone only shows a black picture. Once its settings have changed, it restarts the app.
  useEffect(() => {
    if (Platform.OS !== 'ios') return;
    const timer = setInterval(async () => {
      const allowed = await camera.current?.checkDeviceCameraAuthorizationStatus().catch(() => true);
      if (typeof allowed !== 'boolean') return; // -1 until the customer has answered
      clearInterval(timer);
      if (!allowed) setAnswer('blocked');
    }, IPHONE_CHECK_TIME);
    return () => clearInterval(timer);
  }, []);

  useEffect(() => {
    if (Platform.OS !== 'android' || !answer || answer === 'granted') return;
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
