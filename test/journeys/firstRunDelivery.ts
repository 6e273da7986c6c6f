/*
 * Takes a newcomer from choosing delivery to a saved address, once by current location and once by
 * typing with the permission refused. Both are done when the street shows.
 */
import { chooseDelivery, findAddress, saveAddress } from '@test/chooseDelivery';
import { journey } from '@test/journey';

journey('somebody new has food brought to where they are', async (phone) => {
  await chooseDelivery(phone);
  await phone.press('current location');
  await saveAddress(phone);
  await phone.sees('12 Harbor St');
});

journey(
  'somebody new who keeps their place to themselves types an address',
  async (phone) => {
    await chooseDelivery(phone);
    await phone.press('enter address');
    await findAddress(phone, '48 Foundry Avenue');
    await saveAddress(phone);
    // The shortened street differs from the typed text, so the input alone can't satisfy this.
    await phone.sees('48 Foundry Ave');
  },
  '/?permissions=refused&os=android',
);
