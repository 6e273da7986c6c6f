/*
 * Draws the small pictures that stand alone, as SVG fragments centred on the origin. The icons are
 * strings made once when the module loads, while the monogram and the portrait choose their
 * colours through pick at each call. Backgrounds reach far past the view, so the same drawing
 * fills an image of another shape.
 */
import { at, fill, oval, pick, stroke } from './svg';

export const icons = {
  star: fill('M0-300L88-110L295-85L142 57L182 262L0 160L-182 262L-142 57L-295-85L-88-110Z', 'F8D27A'),
  leaf:
    fill('M-210 210C-300-120 0-270 270-270C270 0 120 300-210 210Z', '3F8A52') +
    stroke('M-270 270L110-110', '1F4A38', 36),
};

export type Icon = keyof typeof icons;

/**
 * Checks own keys, so inherited names such as "toString" are no icons, and neither is the empty
 * name that contentOf passes when nothing matched.
 */
export const isIcon = (name: string): name is Icon => Object.hasOwn(icons, name);

/**
 * The initials go into the markup unescaped, so callers must pass plain letters; contentOf allows
 * one or two capitals.
 */
export function monogram(initials: string): string {
  const ground = pick(['1F4A38', '8E2F23', '27405F', 'B4622A', '54304A', '2F2C29', '5C6B2E', '1F5C63']);
  const letters = `<text y="88" text-anchor="middle" font-family="Fraunces" font-size="260" fill="#FBF1DE">${initials}</text>`;
  return at([0, 0], fill(oval(2000), ground) + stroke(oval(282), 'FBF1DE99', 7) + letters);
}

/** A chef in a white hat and jacket. */
export function portrait(): string {
  const skin = pick(['F2C9A5', 'D9A074', 'B97B50', '8A5636']);
  const hair = pick(['2F2320', '5A3622', '3B2A24']);
  const ground = pick(['9DBBA4', 'E2A98F', 'E8C573', '9DB7C9']);
  // The half is already a finished string, so both sides match even where a colour was picked: an
  // ear at x 116 gets its twin at -116.
  const mirrored = (half: string) => `${half}<g transform="scale(-1 1)">${half}</g>`;
  const jacket =
    fill('M-250 400C-250 230-170 190 0 180C170 190 250 230 250 400Z', 'FFFBF2') +
    fill('M-48 100H48V200L0 240L-48 200Z', skin) +
    mirrored(fill('M0 232L52 172L84 196L36 268Z', pick(['C4553A', '1F4A38', '27405F'])));
  const face =
    fill(oval(132, 120, [0, -10]), hair) +
    mirrored(fill(oval(20, 26, [116, 34]), skin)) +
    fill(oval(112, 132, [0, 24]), skin) +
    mirrored(
      fill('M0-80H116V10Q96-46 0-58Z', hair) +
        fill(oval(10, 13, [44, 20]), '2F2320') +
        fill(oval(20, 13, [68, 64]), 'E0604033'),
    ) +
    stroke('M-10 58Q0 66 10 58', '2F232055', 7) +
    fill('M-40 88Q0 98 40 88Q30 122 0 122Q-30 122-40 88Z', 'FFFFFF');
  const hat =
    fill(oval(92, 84, [0, -206]), 'FFFBF2') +
    mirrored(fill(oval(76, 70, [94, -180]), 'FFFBF2')) +
    fill('M-118-150H118V-62Q0-86-118-62Z', 'FFFBF2') +
    stroke('M-114-112Q0-134 114-112', 'E4DCCB', 7);
  const longHair = pick([fill('M-120-60Q-180 60-150 170Q0 220 150 170Q180 60 120-60Z', hair), '']);
  // Later parts cover earlier ones: long hair must fall behind the jacket, and the hat must hide
  // the crown.
  return fill(oval(2000), ground) + longHair + jacket + face + hat;
}
