// Tries the app on the phones of one platform. See `tools/phones.mjs`.
import { startPhones } from './start.mjs';
import { listen, walkMenu } from './walk.mjs';

const [platform] = process.argv.slice(2);
process.on('disconnect', () => process.exit(1)); // nobody waits for the result any more

/** Returns what goes wrong on a phone. */
async function attempt(phone, use) {
  const findings = await use(phone).catch(({ message }) => [message, ...phone.takeProblems()]);
  return findings.map((finding) => `${phone.name}: ${finding}`);
}

const phones = await startPhones(platform);
const findings = [];
// One phone after the other, because each tries a wrong password, and three in a row would block it.
for (const phone of phones) findings.push(...(await attempt(phone, listen)));
findings.push(...(await Promise.all(phones.map((phone) => attempt(phone, walkMenu)))).flat());

if (findings.length > 0) console.error(`✗ ${platform}:\n${findings.join('\n')}`);
else
  console.log(
    `✓ ${platform}: heard how a Pix, a bill and a blocked card end, and an answer in the chat, and opened every entry of the menu`,
  );
// The app keeps timers and connections, which would keep this process alive.
process.exit(findings.length > 0 ? 1 : 0);
