import { queryString, url, type PathParams } from './requestURL';

test.each([
  { record: null, text: '' },
  { record: {}, text: '' },
  { record: { a: null, b: undefined }, text: '?' },
  { record: { b: 1, a: null, c: 'x y' }, text: '?b=1&c=x%20y' },
  { record: { b: '', a: 0, c: false, d: [1, 2] }, text: '?a=0&b=&c=false&d=1%2C2' },
  { record: { ab: 1, a: 2, Z: 3 }, text: '?Z=3&ab=1&a=2' },
  { record: { at: new Date('2024-05-01T10:20:30Z') }, text: '?at=2024-05-01T10%3A20%3A30.000Z' },
])('the query of $record is "$text"', ({ record, text }) => {
  expect(queryString(record)).toBe(text);
});

test('path values take their places, encoded', () => {
  expect(url('/order/:orderId/item/:id', { orderId: 7, id: 'a/b $& c' })).toBe(
    '/order/7/item/a%2Fb%20%24%26%20c',
  );
});

test.each<PathParams>([{ id: '' }, { id: '.' }, { id: '..' }, {}])(
  'a template is not filled with %j',
  (pathParams) => {
    expect(() => url('/address/:id', pathParams)).toThrow(
      expect.objectContaining({ message: expect.any(String) }),
    );
  },
);
