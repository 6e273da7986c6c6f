/** Whether an SVG document can see the ids of others. A phone looks them up in the document itself. */
export const sharesMarkupIds = false;
