/** The text components, for code that must not import the kit's index. */
export { HighLightKeywordContext, HighLightWords } from './HighLightWords';
export { Text } from './Text';
