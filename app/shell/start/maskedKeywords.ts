/** Keys whose values never reach the log server: card data, passwords, and codes that are still valid. */
export const maskedKeywords: readonly RegExp[] = [
  /^cvc$/,
  /^cardNumber$/,
  /^expiration_year$/,
  /^expiration_month$/,
  /^expirationDate$/,
  /[pP]assword/,
  /^code$/,
  /^verification_code$/,
  /^sms_code$/,
  /^pin_code$/,
  /^cardNum$/,
];
