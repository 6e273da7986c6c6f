import { NativeModules } from 'react-native';

/** A call of one of the shell app's own modules that this shell app does not have. */
export class MissingPhoneModuleException extends Error {
  constructor(operation: string) {
    super(`The phone's shell app has no ${operation}`);
  }
}

function failingModule<T extends object>(name: string, model: T): T {
  return new Proxy(model, {
    get(target, key) {
      const member: unknown = Reflect.get(target, key);
      const path = `${name}.${String(key)}`;
      if (typeof member === 'function') {
        return function fail() {
          throw new MissingPhoneModuleException(path);
        };
      }
      return typeof member === 'object' && member !== null ? failingModule(path, member) : undefined;
    },
  });
}

/**
 * One of the shell app's own modules, or a vendor's. Without it every call fails: what no phone has done, a payment
 * above all, must never look done. Browser and tests get the stand-in instead.
 */
export function phoneModule<T extends object>(name: string, standIn: T): T {
  return NativeModules[name] ?? failingModule(name, standIn);
}
