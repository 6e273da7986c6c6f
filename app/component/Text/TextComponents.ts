/** The texts for those who must not depend on the kit's import point. */
export { HighLightKeywordContext, HighLightWords } from './HighLightWords';
export { Text } from './Text';
