/*
 * Serves a few plain web pages that the app links to. A request picks a Page by the name in its
 * path, and render turns the title and paragraphs into a complete HTML document. The texts are
 * constants, so adding a page means adding an entry to the table, whose key becomes the last part
 * of the path.
 */
import { BackendError } from '../BackendError';
import { FileResponse } from '../FileResponse';
import type { BackendRequest, Routes } from '../routing';

/**
 * The title is required and may be followed by any number of paragraphs, down to none.
 */
type Page = readonly [title: string, ...paragraphs: string[]];

/**
 * Kept apart from the table because its route has no page name to look up.
 */
const home: Page = [
  'Tolvik',
  'Many restaurants, one order. We cook close to your home and bring everything at once.',
];

/** Sample texts that stand in for the company's web site. */
const pages: Partial<Record<string, Page>> = {
  'terms-and-conditions': [
    'Terms of Service',
    'These terms apply whenever you order from Tolvik.',
    'You pay the price that the checkout shows. You can cancel an order until the kitchen starts to cook it.',
    'If something is wrong with an order, tell us in the app and we will make it right.',
  ],
  'privacy-policy': [
    'Privacy Policy',
    'We keep your name, contact details, addresses and orders so that we can bring you dinner.',
    'We share them only with those who help us cook, deliver and take payments. We never sell them.',
    'You can change your details in your profile, and delete your account in the settings.',
  ],
  'third-party-software': [
    'Third Party Software',
    'This app is built with open-source software and typefaces. We thank their authors.',
  ],
  'gift-card-terms': [
    'Gift Card Terms and Conditions',
    'A gift card never expires and can be redeemed once.',
  ],
  'membership-terms': [
    'Tolvik+ Terms and Conditions',
    'Your plan renews by itself until you cancel it. A trial ends when you cancel; a paid plan runs out.',
  ],
  'tolvik-spot': ['Tolvik Spot', 'A delivery point for your office, campus or building.'],
  'swift-parcel': ['Swift Parcel', 'Your parcel has left our depot.'],
  'cold-courier': ['Cold Courier', 'Your chilled parcel has left our depot.'],
  fees: ['About our fees', 'The service fee pays for running Tolvik. Small orders carry an extra fee.'],
};

/**
 * Put inside each document, so a page needs no second request for its looks.
 */
const style = `
  body { margin: 0; padding: 32px 30px; background: #fcf7ed; color: #231f20; font: 16px/1.5 system-ui, sans-serif; }
  h1 { margin: 0 0 20px; color: #044123; font: 32px/1.15 Georgia, serif; }
  footer { margin-top: 32px; color: #7a7572; font-size: 13px; }`;

/**
 * Texts are inserted as they stand, so they must be written as valid HTML. The entry for fees, for
 * example, yields its title in both the title element and the heading, followed by one paragraph.
 */
const render = ([title, ...paragraphs]: Page) =>
  new FileResponse(
    'text/html; charset=utf-8',
    `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width"><title>${title}</title>
    <style>${style}</style><h1>${title}</h1>${paragraphs.map((text) => `<p>${text}</p>`).join('')}
    <footer>This is a sample text.</footer></html>`,
  );

export const siteRoutes = {
  'GET /site/': () => render(home),
  'GET /site/:page': ({ params: { page = '' } }: BackendRequest) => {
    // The table is Partial, so the compiler insists on the check for a missing page before render.
    const content = pages[page];
    if (!content) throw new BackendError('NOT_FOUND', `There is no page ${page}`, 404);
    return render(content);
  },
} satisfies Routes;
