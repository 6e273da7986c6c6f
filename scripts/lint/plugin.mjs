/*
 * Gathers the three rules under one plugin name, giving rule names such as
 * `tolvik/forgotten-yield`.
 */
import { forgottenYield } from './forgottenYield.mjs';
import { imports } from './imports.mjs';
import { touchableRole } from './touchableRole.mjs';

export default {
  meta: { name: 'tolvik' },
  rules: { 'forgotten-yield': forgottenYield, imports, 'touchable-role': touchableRole },
};
