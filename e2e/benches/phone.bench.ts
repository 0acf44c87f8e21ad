import { execFile } from 'node:child_process';
import { stat } from 'node:fs/promises';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';

const MEGABYTES_AT_MOST = 4.6;

test('the base bundle, which every start loads, stays small', async () => {
  await promisify(execFile)(process.execPath, ['tools/build.mjs']);
  const megabytes = async (platform: string) => (await stat(`dist/${platform}/qel-react-native-login/main.jsbundle`)).size / 1e6;
  const sizes = { android: await megabytes('android'), ios: await megabytes('ios') };
  console.table(sizes);
  expect(Math.max(sizes.android, sizes.ios)).toBeLessThanOrEqual(MEGABYTES_AT_MOST);
}, 900_000);
