/**
 * Holds SVG text for a diamond: a 12-unit square turned 45 degrees, about 17 across.
 */
export const orderSvg = {
  instructionRectangle: `<svg width="18" height="17" viewBox="0 0 18 17" fill="none" xmlns="http://www.w3.org/2000/svg">
    <rect x="9" width="12" height="12" transform="rotate(45 9 0)" fill="#FCF7ED"/>
  </svg>`,
} satisfies Record<string, string>;
