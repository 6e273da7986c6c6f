/**
 * Names the four sides; the Direction type follows from the keys.
 */
export const DirectionOption = { top: 'top', left: 'left', right: 'right', bottom: 'bottom' } as const;

export type Direction = keyof typeof DirectionOption;
