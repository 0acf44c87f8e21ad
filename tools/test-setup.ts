// Text outside of a text component stops the application on a phone. React Native for the browser only complains.
const report = console.error;
console.error = (...words: unknown[]) => {
  if (String(words[0]).startsWith('Unexpected text node')) throw new Error(String(words[0]));
  report(...words);
};
