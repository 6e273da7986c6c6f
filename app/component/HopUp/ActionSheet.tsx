/*
 * Builds a hop-up from optional texts, up to two buttons and a close control. Props that the
 * layout does not use are collected in `buttons` and handed to HopUpButtons, which closes the
 * sheet before the callback runs; the close control goes through `dismissHopUp` with the two hooks
 * instead. Texts that are empty or absent take no space, so the same component serves a bare
 * notice and a full question.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { CloseButton } from './CloseButton';
import { dismissHopUp, type HopUpHooks } from './closing';
import { HopUpButtons, type HopUpButtonsProps } from './HopUpButtons';
import { sheetStyles } from './sheetStyles';
import { TextRuns, type TextRun } from './TextRuns';

export interface ActionSheetProps extends HopUpButtonsProps, HopUpHooks {
  /**
   * Also lowers the top padding from 58 to 37, before scaling, as no room is needed for the
   * control.
   */
  isHiddenClose?: boolean;
  closeIcon?: ReactElement;
  /** A caption above the title. */
  littleTitle?: string;
  title?: string;
  /**
   * An element is rendered inside a Text, so it has to be something that can be nested there.
   */
  description?: string | ReactElement;
  secondaryDesc?: string;
  /** A paragraph of runs; those of the type "black" are black and bold. */
  descriptionArray?: readonly TextRun[];
  littleTitleStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  secondaryDescStyle?: StyleProp<TextStyle>;
  isHorizontallyCentered?: boolean;
  /**
   * Names the sheet and, in lower case, its title: FEES_HOPUP gives `title_text_on_fees_hopup`.
   * Without a name the sheet is UNNAMED HOPUP.
   */
  pageTestID?: string;
  /** Set by the modal container when the sheet stands in the middle. */
  centered?: boolean;
}

/** The usual notice or question: texts and up to two buttons, each of which closes the sheet. */
export function ActionSheet({
  isHiddenClose = false,
  closeIcon,
  littleTitle,
  title,
  description,
  secondaryDesc,
  descriptionArray = [],
  littleTitleStyle,
  titleStyle,
  descriptionStyle,
  secondaryDescStyle,
  isHorizontallyCentered = false,
  pageTestID = '',
  centered = false,
  onDismiss,
  onClose,
  ...buttons
}: ActionSheetProps) {
  // Goes to the title and both descriptions, ahead of the caller's styles, which can therefore
  // override it. The caption is centred by its own style, and the paragraph of runs does not
  // receive this one.
  const alignment = isHorizontallyCentered && styles.middle;

  // The double negation turns an empty string into false, because a bare string directly inside a
  // View is an error in React Native. Later entries of the style list win, so the shared `dialog`
  // style can replace paddings set before it.
  return (
    <View
      {...testID(pageTestID || 'UNNAMED HOPUP')}
      style={[
        sheetStyles.sheet,
        styles.sheet,
        isHiddenClose && styles.withoutClose,
        centered && sheetStyles.dialog,
      ]}
    >
      {!!littleTitle && <Text style={[styles.littleTitle, littleTitleStyle]}>{littleTitle}</Text>}
      {!!title && (
        <Text
          {...testID(`title_text_on_${FormatUtil.stringToLowerCase(pageTestID)}`)}
          role="heading"
          style={[styles.title, alignment, titleStyle]}
        >
          {title}
        </Text>
      )}
      {!!description && (
        <Text {...testID('description_text')} style={[styles.paragraph, alignment, descriptionStyle]}>
          {description}
        </Text>
      )}
      {!!secondaryDesc && (
        <Text style={[styles.paragraph, styles.secondary, alignment, secondaryDescStyle]}>
          {secondaryDesc}
        </Text>
      )}
      {descriptionArray.length > 0 && (
        <TextRuns runs={descriptionArray} boldType="black" style={styles.paragraph} />
      )}
      <HopUpButtons {...buttons} style={styles.buttons} />
      {!isHiddenClose && (
        <CloseButton
          icon={closeIcon}
          style={[sheetStyles.close, styles.close]}
          onPress={() => dismissHopUp({ onDismiss, onClose })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    paddingTop: scale(58),
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(CommonStyles.IS_BANGSSCREEN ? 34 : 30),
  },
  withoutClose: { paddingTop: scale(37) },
  close: { top: scale(19) },
  littleTitle: {
    ...CommonStyles.eyebrowPrimary,
    marginBottom: scale(12),
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  title: { ...CommonStyles.heading3, letterSpacing: scale(0.15) },
  paragraph: { ...FontStyle.ParagraphSmall, marginTop: scale(12) },
  secondary: { marginTop: scale(30) },
  middle: { textAlign: 'center' },
  buttons: { marginTop: scale(30), gap: scale(12) },
});
