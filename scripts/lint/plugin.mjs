import { forgottenYield } from './forgottenYield.mjs';
import { imports } from './imports.mjs';

export default { meta: { name: 'tolvik' }, rules: { 'forgotten-yield': forgottenYield, imports } };
