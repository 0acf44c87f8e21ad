/*
 * Builds the Android base bundle and fails if it exceeds the limit.
 */
import { execFile } from 'node:child_process';
import { stat } from 'node:fs/promises';
import { promisify } from 'node:util';
import { expect, test } from 'vitest';

const MEGABYTES_AT_MOST = 4.6;

test('the base bundle, which every start loads, stays small', async () => {
  const base = 'qel-react-native-login';
  // Rejects if the build fails, so the size of an older file can't pass for the new one.
  await promisify(execFile)(process.execPath, ['tools/build.mjs', 'android', base]); // that for iOS is as large
  const megabytes = (await stat(`dist/android/${base}/main.jsbundle`)).size / 1e6;
  console.log(`${megabytes} MB`);
  expect(megabytes).toBeLessThanOrEqual(MEGABYTES_AT_MOST);
}, 900_000);
