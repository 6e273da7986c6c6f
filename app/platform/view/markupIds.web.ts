export const sharesMarkupIds = true;
