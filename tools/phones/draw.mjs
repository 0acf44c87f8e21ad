// Draws screens on the phones of one platform. See `pictures.mjs`.
import { startPhones } from './start.mjs';
import { logIn, openScreens } from './walk.mjs';

const [platform, bank, ...labels] = process.argv.slice(2);
process.on('disconnect', () => process.exit()); // the pictures are complete, or nobody waits for them any more

const pictures = {};
async function draw(phone) {
  await logIn(phone);
  for await (const name of openScreens(phone, labels)) pictures[`${name}, ${phone.name}`] = phone.draw();
}

try {
  await Promise.all((await startPhones(platform, bank)).map(draw));
  process.send(pictures);
} catch ({ message }) {
  console.error(`✗ ${platform}: ${message}`);
  process.exit(1);
}
