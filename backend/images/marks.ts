import { at, fill, oval, pick, stroke } from './svg';

export const icons = {
  star: fill('M0-300L88-110L295-85L142 57L182 262L0 160L-182 262L-142 57L-295-85L-88-110Z', 'F8D27A'),
  leaf:
    fill('M-210 210C-300-120 0-270 270-270C270 0 120 300-210 210Z', '3F8A52') +
    stroke('M-270 270L110-110', '1F4A38', 36),
};

export type Icon = keyof typeof icons;

export const isIcon = (name: string): name is Icon => Object.hasOwn(icons, name);

export function monogram(initials: string): string {
  const ground = pick(['1F4A38', '8E2F23', '27405F', 'B4622A', '54304A', '2F2C29', '5C6B2E', '1F5C63']);
  const letters = `<text y="88" text-anchor="middle" font-family="Georgia, 'Noto Serif', 'Liberation Serif', serif" font-size="260" fill="#FBF1DE">${initials}</text>`;
  return at([0, 0], fill(oval(2000), ground) + stroke(oval(282), 'FBF1DE99', 7) + letters);
}
