import { execFile } from 'node:child_process';
import { stat } from 'node:fs/promises';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';

const MEGABYTES_AT_MOST = 4.6;

test('the base bundle, which every start loads, stays small', async () => {
  await promisify(execFile)(process.execPath, ['tools/build.mjs', 'android']); // that for iOS is as large
  const megabytes = (await stat('dist/android/qel-react-native-login/main.jsbundle')).size / 1e6;
  console.log(`${megabytes} MB`);
  expect(megabytes).toBeLessThanOrEqual(MEGABYTES_AT_MOST);
}, 900_000);
