/*
 * Shows a dish's special requests as checkbox rows, grouped by category, inside a drawer that
 * opens and closes. Rows take the selection from the customization context and send taps back
 * through it. Whether the drawer starts open is settled once on mount, from module state, a map
 * that outlives the component, or the dish's setting; later toggles are written to that map. The
 * drawer's position is kept here and also passed to the parent, since both scroll to it.
 */
import { memo, use, useRef, useState, type RefObject } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CheckBox, Collapse, testID, Text } from '@/component';
import type { CollapseHandle } from '@/component/Collapse/Collapse';
import { sectionStyles } from '@/component/ItemPage';
import { useModuleState } from '@/framework';
import { PositionedView } from '@/platform/view/PositionedView';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { MenuItemCustomizeDrawerSetting } from '@/shared/vocabulary';
import { SelectedOptionUtil } from '../../rules/SelectedOptionUtil';
import type { MenuItemOption, SpecialRequestCategory, ValueTap } from '../../type';
import { IDPCustomizationContext, useOptionValueQty, type Customization } from './context';

type SpecialValueProps = ValueTap & Pick<Customization, 'isSoldOut' | 'quantity' | 'setCustomizationValue'>;

/**
 * The rest props, option, value and isSelected, are exactly what a tap sends. A prop added to this
 * row must be taken out by name as well, or it ends up in the tap.
 */
const SpecialValue = memo(function SpecialValue({
  isSoldOut,
  quantity,
  setCustomizationValue,
  ...tap
}: SpecialValueProps) {
  const { value, isSelected } = tap;
  // The number of dishes serves as the units needed, one per dish. With 3 left and the value
  // chosen, ordering 3 gives "Only 3 left!", while ordering 2 gives no text.
  const { limitedQty, valueSoldOut } = useOptionValueQty({ value, quantity, isSelected });
  const disabled = isSoldOut || valueSoldOut;
  // A chosen value that has sold out is drawn unchecked, though the selection may still hold it.
  const isChecked = isSelected && !disabled;
  const note = valueSoldOut ? 'Sold Out' : limitedQty;

  // The whole row is the control that is pressed and read aloud. The box inside is only a picture:
  // it's disabled, hidden from screen readers and lets touches through to the row.
  return (
    <TouchableOpacity
      {...testID(`${value.name}_option`)}
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      activeOpacity={0.3}
      disabled={disabled}
      style={styles.value}
      onPress={() => setCustomizationValue(tap)}
    >
      <View style={[styles.line, disabled && styles.disabled]}>
        <View aria-hidden style={styles.mark}>
          <CheckBox disabled isFill selected={isChecked} innerTestID={value.name} />
        </View>
        <Text style={styles.name}>{value.name}</Text>
        {!!value.price && <Text style={styles.price}>{`+${value.formatted_price}`}</Text>}
      </View>
      {!isSoldOut && !!note && (
        <Text
          {...testID(`${value.name}${valueSoldOut ? '_sold_out_icon' : '_limited_qty_text'}`)}
          style={styles.note}
        >
          {note}
        </Text>
      )}
    </TouchableOpacity>
  );
});

function SpecialValues({ option }: { option: MenuItemOption }) {
  const { isSoldOut, quantity, selectedData, setCustomizationValue } = use(IDPCustomizationContext);
  // The units are reduced to one boolean per row, so a tap leaves the props of rows whose state is
  // unchanged as they were, and memo can skip them.
  const units = SelectedOptionUtil.getUnits(selectedData, option.id);
  return option.values.map((value) => (
    <SpecialValue
      key={value.id}
      {...{ option, value, isSoldOut, quantity, setCustomizationValue }}
      isSelected={SelectedOptionUtil.isValueSelected(units, value.id)}
    />
  ));
}

/**
 * What the drawer needs from the screen's scrolling: scroll moves at once, setInDrawerOffset
 * stores the position for a later jump, and collapseRef lets the screen open the drawer itself.
 */
export interface DrawerScrolling {
  scroll: (y: number) => void;
  setInDrawerOffset: (y: number) => void;
  collapseRef: RefObject<CollapseHandle | null>;
}

interface SpecialOptionsProps extends DrawerScrolling {
  options: readonly SpecialRequestCategory[];
  /** The dish is neither preset nor build-your-own. */
  isNormal?: boolean;
  /** The drawer follows its setting, whatever the customer did with it before. */
  isDefaultOpen?: boolean;
  customize_drawer_setting: MenuItemCustomizeDrawerSetting;
  hideBottomBorder?: boolean;
}

/** Whether the customer left a dish's drawer open, by its id, for as long as the app runs. */
const drawerMemory = new Map<string, boolean>();

/** The drawer with a dish's special requests. */
export function SpecialOptions({ options, isNormal, scroll, collapseRef, ...props }: SpecialOptionsProps) {
  const { itemId } = use(IDPCustomizationContext);
  const { gotosOpenSpecialRequestsDrawer } = useModuleState('meal', ['gotosOpenSpecialRequestsDrawer']);
  // The initializer runs only on mount, so a later change of the setting or of the module state
  // doesn't move a drawer that is already shown.
  const [defaultOpen] = useState(() => {
    const remembered = props.isDefaultOpen ? undefined : drawerMemory.get(itemId);
    const isExpanded = props.customize_drawer_setting === MenuItemCustomizeDrawerSetting.EXPANDED;
    // The module flag wins, then the memory, then the setting. The ?? matters: a remembered false
    // keeps an EXPANDED drawer closed, where || would open it again.
    return gotosOpenSpecialRequestsDrawer || (remembered ?? isExpanded);
  });
  const offset = useRef(0);
  // The position goes to two places: the ref serves the scroll after the customer opens the
  // drawer, and the callback serves jumps that start outside it.
  const keepOffset = (y: number) => {
    offset.current = y;
    props.setInDrawerOffset(y);
  };

  // Scrolling waits for the end of the opening animation, and closing doesn't scroll at all. A
  // category without options gets no heading, so no title stands over an empty group.
  return (
    <PositionedView style={!props.hideBottomBorder && sectionStyles.bottomRule} onPosition={keepOffset}>
      <Collapse
        ref={collapseRef}
        defaultOpen={defaultOpen}
        labelStyle={sectionStyles.header}
        label={
          <Text {...testID('customize_link_on_mdp')} style={sectionStyles.title}>
            {isNormal ? 'Customize' : 'optional add-ons'}
          </Text>
        }
        onChange={(isOpen) => drawerMemory.set(itemId, isOpen)}
        onAnimationEnd={(isOpen) => isOpen && scroll(offset.current)}
      >
        {options.map((category, index) => (
          <View
            key={index}
            style={[styles.category, index > 0 && [sectionStyles.topRule, styles.laterCategory]]}
          >
            {category.options.length > 0 && !!category.category_name && (
              <Text role="heading" style={styles.heading}>
                {category.category_name}
              </Text>
            )}
            {category.options.map((option) => (
              <SpecialValues key={option.id} option={option} />
            ))}
          </View>
        ))}
      </Collapse>
    </PositionedView>
  );
}

const styles = StyleSheet.create({
  category: { marginHorizontal: CommonStyles.padding, paddingBottom: scale(10) },
  laterCategory: { paddingTop: scale(20) },
  heading: { ...FontStyle.ParagraphSmallMed, marginBottom: scale(6) },
  value: { paddingVertical: scale(10) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  disabled: { opacity: 0.3 },
  mark: { pointerEvents: 'none' },
  name: { ...FontStyle.ParagraphSmall, flex: 1 },
  price: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  note: { ...FontStyle.ParagraphXSmall, marginLeft: scale(32), color: Color.Text.Highlight },
});
