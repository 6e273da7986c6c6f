/** The articles of the help centre's stand-in, by id. */
export const standInArticles: Readonly<Record<string, { title: string; body: string } | undefined>> = {
  'gift-card-delivery': {
    title: 'How is a gift card delivered?',
    body: '<p>By email, with your message and its PIN, on the day that you choose.</p>',
  },
  'gift-card-use': {
    title: 'How do I use a gift card?',
    body: '<p>Redeem its PIN. The balance goes towards your next orders.</p>',
  },
  'gift-card-expiry': { title: 'Do gift cards expire?', body: '<p>No, never.</p>' },
  'meal-kit-skipping': {
    title: 'Can I skip a week?',
    body: '<p>As many as you like. Open the week, choose Manage order and skip its delivery.</p>',
  },
  'meal-kit-cutoff': {
    title: 'Until when can I change my order?',
    body: '<p>Until 11:59pm on the Sunday before your delivery.</p>',
  },
  'meal-kit-freshness': {
    title: 'How does my food stay fresh?',
    body: '<p>Every box is insulated and packed with ice, so it keeps until the evening.</p>',
  },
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
  'membership-trial': {
    title: 'What happens when my trial ends?',
    body: '<p>Your plan starts, and we charge your payment method. Cancel before then and you pay nothing.</p>',
  },
  'membership-cancel': {
    title: 'How do I cancel Tolvik+?',
    body: '<p>Open Tolvik+ in your account and choose your plan. You keep your perks for the time you have paid for.</p>',
  },
  'membership-fast-pass': {
    title: 'What is Fast Pass?',
    body: '<p>Your order goes to the front of the line in our kitchen, and comes straight to you.</p>',
  },
  'support-credits': {
    title: 'How do credits work?',
    body: '<p>They are applied to your next order by themselves. They can’t pay for alcohol.</p>',
  },
};
