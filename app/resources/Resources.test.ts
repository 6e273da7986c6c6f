import { RestaurantSortStrategy } from '@/shared/vocabulary';
import { Resources } from './index';
import { lazily } from './lazily';

const { icons, imgs, screenCommonIcons, animations, svg } = Resources;

it('gives one image by both of its names', () => {
  expect(icons.checkbox.darkSelected).toBe(icons.checkBox.tolvik.selectedCheckBox);
  expect(icons.checkbox.darkUnselected).toBe(icons.checkBox.tolvik.checkBox);
  expect(screenCommonIcons.close.default).toBe(icons.close.default);
  expect(screenCommonIcons.close.white).toBe(icons.close.white);
  expect(screenCommonIcons.back.black).toBe(screenCommonIcons.back.default);
  expect(icons.hdr.logo).not.toEqual(imgs.hdr.logo);
});

it('has an image for each way to sort restaurants', () => {
  expect(Object.keys(icons.sort).toSorted()).toEqual(Object.values(RestaurantSortStrategy).toSorted());
});

it("moves the courier's headlights for five seconds", () => {
  for (const { fr, ip, op, w, h } of [animations.map.car, animations.map.motor]) {
    expect({ seconds: (op - ip) / fr, w, h }).toEqual({ seconds: 5, w: 50, h: 50 });
  }
});

it('loads an entry only when it is read', () => {
  const load = jest.fn(() => svg);
  const table = lazily({ group: { load } });
  expect(load).not.toHaveBeenCalled();
  expect(table.group.load).toBe(svg);
});
