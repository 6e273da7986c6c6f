/**
 * Spells amounts in English words, taking the whole part in groups of three digits from the right
 * and adding the cents last. `ConvertToWords` drives the loop and `ConvertToHundreds` words one
 * group at a time.
 */
const UNITS = [
  'zero',
  'one',
  'two',
  'three',
  'four',
  'five',
  'six',
  'seven',
  'eight',
  'nine',
  'ten',
  'eleven',
  'twelve',
  'thirteen',
  'fourteen',
  'fifteen',
  'sixteen',
  'seventeen',
  'eighteen',
  'nineteen',
];
const TENS = ['twenty', 'thirty', 'forty', 'fifty', 'sixty', 'seventy', 'eighty', 'ninety'];
const SCALES = ['thousand', 'million', 'billion', 'trillion', 'quadrillion'];

/** The words of the last three digits. */
export function ConvertToHundreds(number: number): string {
  const hundreds = Math.floor((number % 1000) / 100);
  const rest = number % 100;
  const parts = hundreds > 0 ? [`${UNITS[hundreds]} hundred`] : [];
  if (rest > 0) parts.push(wordsBelowHundred(rest));
  return parts.join(' and ');
}

function wordsBelowHundred(number: number): string {
  if (number < 20) return UNITS[number] ?? '';
  // The list starts at twenty, hence the 2 taken off: 45 reads index 2, forty.
  const tens = TENS[Math.floor(number / 10) - 2] ?? '';
  const units = number % 10;
  return units > 0 ? `${tens} ${UNITS[units]}` : tens;
}

/** Ends with a space; nothing at all for 0. */
export function ConvertToWords(amount: number): string {
  let words = '';
  let whole = Math.trunc(amount);
  for (let group = 0; whole > 0; group++) {
    // A group of zeros adds neither words nor its scale, so 1000005 gives "one million five ".
    if (whole % 1000 > 0) {
      const scale = group > 0 ? ` ${SCALES[group - 1]}` : '';
      words = `${ConvertToHundreds(whole)}${scale} ${words}`;
    }
    whole = Math.trunc(whole / 1000);
  }
  const cents = Math.round(amount * 100) % 100;
  return cents > 0 ? `${words}${ConvertToHundreds(cents)} cents ` : words;
}
