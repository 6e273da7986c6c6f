/** The articles of the help centre's stand-in, by id. */
export const standInArticles: Readonly<Record<string, { title: string; body: string } | undefined>> = {
  'support-missing-item': {
    title: 'What if something is missing from my order?',
    body: '<p>Sign in, open Support and choose the order. We send a replacement or refund you in credits.</p>',
  },
  'support-change-order': {
    title: 'Can I change or cancel an order?',
    body: '<p>Yes, until our kitchen starts cooking. Open Support from the order’s tracking page.</p>',
  },
  'support-delivery-area': {
    title: 'Where does Tolvik deliver?',
    body: '<p>To the neighborhoods around our kitchens. Enter your address to see who cooks for you.</p>',
  },
  'support-credits': {
    title: 'How do credits work?',
    body: '<p>They are applied to your next order by themselves. They can’t pay for alcohol.</p>',
  },
};
