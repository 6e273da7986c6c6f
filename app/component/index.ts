export { Button } from './Button/Button';
export { Screen } from './Screen/Screen';
export { ScreenLeftIcon } from './Screen/ScreenLeftIcon';
export { HeaderType$Screen, IconColorType$Screen, IconType$Screen } from './Screen/screenLook';
export { ScreenRightIcon } from './Screen/ScreenRightIcon';
export { testID } from './testID';
export { Text } from './Text/Text';
