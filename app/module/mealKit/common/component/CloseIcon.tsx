import type { ReactElement } from 'react';
import { X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

/** Stands in a sheet's top right corner. */
export const CloseIcon = ({ icon = <X16 />, onPress }: { icon?: ReactElement; onPress?: () => void }) => (
  <CloseButton
    icon={icon}
    style={[sheetStyles.close, { top: scale(12) }]}
    onPress={guarded(() => onPress?.())}
  />
);
