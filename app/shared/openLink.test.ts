import * as linkOpener from '@/platform/native/linkOpener';
import { openLink } from './openLink';

const settle = () => new Promise((resolve) => setTimeout(resolve));

test('opens only what the phone can open, and an error reaches nobody', async () => {
  const canOpen = jest.spyOn(linkOpener, 'canOpenLink');
  const open = jest.spyOn(linkOpener, 'openLink');
  canOpen
    .mockResolvedValueOnce(false)
    .mockRejectedValueOnce(new Error('no such scheme'))
    .mockResolvedValue(true);
  open.mockRejectedValueOnce(new Error('the opener failed')).mockResolvedValue(undefined);

  for (const address of ['tel:1', 'odd:2', 'tel:3', 'https://a.test']) {
    openLink(address);
    await settle();
  }

  expect(open.mock.calls).toEqual([['tel:3'], ['https://a.test']]);
});
