const MOST_DIGITS = 6;

const withoutLast = (text: string): string => text.slice(0, -1);

export const PriceUtil = {
  /** Cleans a price while it is typed: a keystroke that would make it invalid is dropped. */
  format(text: string, max = 9999.99): string {
    const typed = text.replace(/[^\d.]/g, '');
    const price = (typed.replace('.', '').length > MOST_DIGITS ? withoutLast(typed) : typed)
      .replace(/^00.*/, '0')
      .replace(/^0(?=\d)/, '')
      .replace(/^\.+/, '');
    const isInvalid = /\..*\.|\.\d{3}/.test(price) || Number(price) > max;
    // Pasted text can be wrong by more than one character.
    return isInvalid ? PriceUtil.format(withoutLast(price), max) : price;
  },
};
