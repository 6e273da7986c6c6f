export const growingText = { fieldSizing: 'content' };
