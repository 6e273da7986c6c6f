import { NativeModules } from 'react-native';
import { phoneModule as standInModule } from './phoneModule';
import { phoneModule } from './phoneModule.ts';

const standIn = {
  pay: (amount: number) => `paid ${amount}`,
  sheet: { show: async () => 'shown' },
  isReady: true,
};

test('in the browser and in tests the stand-in is used', () => {
  expect(standInModule('WalletManager', standIn).pay(5)).toBe('paid 5');
});

test('on a phone the native module is used', () => {
  NativeModules.WalletManager = { pay: () => 'really paid' };
  expect(phoneModule('WalletManager', standIn).pay(5)).toBe('really paid');
  // NativeModules is shared, and the next test needs this module to be absent.
  delete NativeModules.WalletManager;
});

test('on a phone without the native module every call fails and names it', () => {
  const wallet = phoneModule('WalletManager', standIn);

  expect(() => wallet.pay(5)).toThrow("The phone's shell app has no WalletManager.pay");
  // Nested objects are wrapped as well, so the message carries the whole path.
  expect(() => wallet.sheet.show()).toThrow('WalletManager.sheet.show');
  expect(wallet.isReady).toBeUndefined();
});
