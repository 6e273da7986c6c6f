/*
 * Gathers what the rest of the app may use of the login: pages, fields, error tables, hooks,
 * helpers and the action creators. The actions are looked up by module name, so this entry point
 * needs no import of the module classes, and `RegisterModule.ts` can import its own actions from
 * here.
 */
import { actionsOf } from '@/framework';

export { EnterCodePage } from './component/EnterCodePage';
export { EmailField, NameField, NameFields, PasswordField, PhoneField } from './component/fields';
export { LegalConsent, LegalLink } from './component/links';
export { LoginPage } from './component/LoginPage';
export { VerifyCodePage } from './component/VerifyCodePage';
export {
  blockErrors,
  confirmCodeErrors,
  deletedAccountErrors,
  sendCodeErrors,
  showCodeTooSoonToast,
} from './errors';
export { useAttemptsBlock, useBlockableForm, useIsKeyboardShown } from './hooks';
export { LoginEvent } from './LoginEvent';
export {
  checkAccountName,
  checkCurrentPassword,
  checkEmail,
  isPushAllowed,
  isValidPhone,
  noPhone,
  refreshAddressAfterLogin,
  unsupportedPhoneEvent,
} from './LoginUtil';
export { leaveLogin, pageBelowLogin } from './navigation';
export { AccountCreatedEvent } from './register/AccountCreatedEvent';
export { AccountErrorEvent } from './register/AccountErrorEvent';
export { AccountCreatedSource, AccountType } from './register/type';
export { showEmailExistsSheet, showPhoneExistsSheet } from './sheets';
export { BlockAuthenticationAttemptsPage, LOADING_LOGOUT, LoginMethod } from './type';

/**
 * The name has to be the one under which the module is registered, as 'register' is in
 * `RegisterModule.ts`.
 */
export const LoginAction = actionsOf('login');
export const RegisterActions = actionsOf('register');
