/*
 * Makes both pickup journeys from one function of the location, whose name is part of the button's
 * test id and also the last text awaited. Without permission, a different location is expected.
 */
import { journey, type Phone } from '@test/journey';

const collectAt =
  (location: string) =>
  async ({ press, sees }: Phone): Promise<void> => {
    await press('get started button');
    await press('pickup_on_order_tolvik_hopup');
    await press(`${location}_hdr_select_button`);
    await sees(/OPEN NOW/);
    await sees(location);
  };

journey('somebody new collects food near where they are', collectAt('Lantern Square'));

journey(
  'somebody new who keeps their place to themselves collects food',
  collectAt('Port Alder Harborside'),
  '/?permissions=refused&os=android',
);
