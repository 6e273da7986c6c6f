import {
  blank,
  type Block,
  bold,
  dot,
  dots,
  labelled,
  line,
  link,
  notice,
  numbered,
  paragraph,
  section,
  subtitle,
  underlined,
} from './blocks';

const ADVERTISING = { index: 4, title: 'Advertising and your choices' };

const recipients = [
  ['Couriers', 'get your name and address.'],
  ['Restaurants', 'get your order.'],
  ['Payment providers', 'get your card.'],
  ['Service providers', 'run our systems.'],
  ['Advisers', 'help us keep to the law.'],
  ['Authorities', 'get what the law demands.'],
  ['A buyer of our business', 'would take over these duties.'],
] as const;

const sections = [
  section(
    'What we collect',
    'We collect data in three ways.',
    subtitle('a. What you tell us'),
    labelled('Account.', 'Your name, e-mail address and phone number.'),
    labelled('Orders.', 'What you order and where it goes.'),
    labelled('Diet.', 'The foods that you avoid, if you tell us.'),
    subtitle('b. What we notice'),
    labelled('Device.', 'The kind of phone that you use.'),
    labelled('Usage.', 'Which pages you open. See ', {
      ...bold(`“${ADVERTISING.title}”`),
      isUnderlined: true,
      target: { section: ADVERTISING.index },
    }),
    subtitle('c. What others tell us'),
    labelled('Friends.', 'That they have invited you.'),
    labelled('Organisations.', 'That you may use their Tolvik Spot.'),
  ),
  section(
    'How we use it',
    'We use your data to:',
    ...dots(
      'create your account;',
      'sign you in;',
      'show restaurants near you;',
      'highlight allergens;',
      'cook your order;',
      'deliver it;',
      'take your payment;',
      'send you updates;',
      'answer your questions;',
      'give refunds and credits;',
      'suggest dishes;',
      'send offers that you have asked for;',
      'improve the app;',
      'prevent fraud; and',
      'keep to the law.',
    ),
    blank,
    'We ask before we use it for anything else.',
    labelled('Statistics.', 'Figures that point to nobody are not personal data.'),
  ),
  section(
    'Who we share it with',
    'We share only what each of these needs:',
    ...recipients.flatMap(([who, what]) => [dot(underlined(who), ` ${what}`), blank]),
  ),
  section(
    'Analytics',
    paragraph(
      'A provider helps us count visits. You can read its ',
      link('privacy page', { url: 'https://analytics.example/privacy' }),
      ' or install its ',
      link('opt-out add-on', { url: 'https://analytics.example/opt-out' }),
      '.',
    ),
  ),
  section(
    ADVERTISING.title,
    'You may see our ads in other apps and on web sites.',
    labelled(
      'On the web.',
      'Opt out on the industry’s ',
      link('consumer page', { url: 'https://ad-choices.example/opt-out' }),
      ' or its ',
      link('network page', { url: 'https://ad-network.example/opt-out' }),
      '.',
    ),
    labelled('On your phone.', 'Turn off tracking in its settings.'),
    paragraph('Our ad provider has its own ', link('settings', { url: 'https://ads.example/settings' }), '.'),
    'You will still see ads, but they won’t follow your interests.',
  ),
  section('Your rights', 'You can see, correct and delete your data.'),
  section('How long we keep it', 'As long as you have an account, and receipts as long as the law requires.'),
  section('Security', 'Your data is encrypted on your phone and on its way to us.'),
  section('Children', 'Tolvik is not meant for children.'),
  section('Other web sites', 'The sites that we link to have policies of their own.'),
  section('Changes to this policy', 'We tell you in the app when it changes.'),
  section('Contact us', 'Write to us at privacy@tolvik.example.'),
];

/** A sample: the company supplies the binding wording. */
export const privacyText: readonly Block[] = [
  paragraph('This policy explains how we treat your data in this app and on tolvik.example.'),
  notice('BY USING TOLVIK YOU ACCEPT THIS POLICY.'),
  ...sections.map(({ title }, index) => line(link(title, { section: index }))),
  blank,
  ...numbered(sections, (title) => title.toUpperCase()),
];
