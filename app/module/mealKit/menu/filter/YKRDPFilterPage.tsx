import type { StackScreenProps } from '@react-navigation/stack';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button, Check16, Screen, Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { Navigation } from '@/service/Navigation';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { YKMenuFilterRecord } from '../../common/type';
import { PROTEIN_TYPES, ProteinTypeIcon } from './ProteinTypeIcon';
import { Slider } from './Slider';

/** As a page of the stack it gets neither a filter nor a way to hand one back. */
interface FilterPageProps extends Partial<StackScreenProps<RouteParams, 'YKRDPFilterPage'>> {
  filterData?: YKMenuFilterRecord | null;
  /** Gets null for a reset. */
  setFilterData?: (filter: YKMenuFilterRecord | null) => void;
}

const COOK_TIMES: Readonly<Record<number, string>> = { 0: '5', 25: '15', 50: '30', 75: '45', 100: '60+' };
const ANY_TIME = 100;

const minutesAt = (position: number) => parseInt(COOK_TIMES[position] ?? '', 10);

const positionOf = (minutes: number | undefined) =>
  Object.keys(COOK_TIMES)
    .map(Number)
    .find((position) => minutesAt(position) === minutes) ?? ANY_TIME;

const ProteinTypeItem = (row: { type: string; active: boolean; onChange: (type: string) => void }) => (
  <>
    <Pressable
      role="checkbox"
      aria-checked={row.active}
      style={styles.row}
      onPress={() => row.onChange(row.type)}
    >
      <ProteinTypeIcon name={row.type} />
      <Text style={styles.protein}>{row.type}</Text>
      {row.active && <Check16 />}
    </Pressable>
    <View style={CommonStyles.dividerFromNewDesign} />
  </>
);

/** Works on a copy of the filter, which it hands back only on "Apply" or "Reset". */
export function YKRDPFilterPage({ filterData, setFilterData }: FilterPageProps) {
  const loadedPosition = positionOf(filterData?.cookTime);
  const loadedProteins = filterData?.proteinTypes ?? [];
  const [position, setPosition] = useState(loadedPosition);
  const [proteinTypes, setProteinTypes] = useState(loadedProteins);
  const isUnchanged = position === loadedPosition && proteinTypes.join() === loadedProteins.join();
  const isEmpty = position === ANY_TIME && proteinTypes.length === 0;

  const toggle = (type: string) =>
    setProteinTypes((chosen) =>
      chosen.includes(type) ? chosen.filter((one) => one !== type) : [...chosen, type],
    );
  const handBack = (filter: YKMenuFilterRecord | null) =>
    PreventDoublePress.onPress(() => {
      setFilterData?.(filter);
      Navigation.goBack();
    });

  return (
    <Screen
      showLine
      titleConfig={{ title: 'Filter BY' }}
      leftIconConfig={{
        leftIcon: (
          <CloseButton
            icon={<X16 />}
            hitSlop={CommonStyles.hitSlop20}
            style={styles.close}
            onPress={Navigation.goBack}
          />
        ),
      }}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
        <Text style={FontStyle.EyebrowMediumAlt}>COOK TIME (MINS)</Text>
        <Slider marks={COOK_TIMES} value={position} style={styles.slider} onChange={setPosition} />
        <Text style={FontStyle.EyebrowMediumAlt}>PROTEIN TYPE</Text>
        <Text style={styles.note}>Most of our dishes have multiple protein customizations.</Text>
        {PROTEIN_TYPES.map((type) => (
          <ProteinTypeItem key={type} type={type} active={proteinTypes.includes(type)} onChange={toggle} />
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <Button
          type="primary"
          disabled={isUnchanged}
          onPress={() => handBack({ cookTime: minutesAt(position), proteinTypes })}
        >
          Apply
        </Button>
        <Button type="plain" disabled={isUnchanged && isEmpty} onPress={() => handBack(null)}>
          Reset
        </Button>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  close: { padding: scale(10) },
  body: { paddingTop: scale(24), paddingHorizontal: scale(30), paddingBottom: scale(12) },
  slider: { marginTop: scale(12), marginBottom: scale(42) },
  note: { ...FontStyle.ParagraphXXSmall, marginTop: scale(2), marginBottom: scale(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), paddingVertical: scale(16) },
  protein: { ...FontStyle.ParagraphSmallMed, flex: 1 },
  footer: { alignItems: 'center', paddingTop: scale(20), paddingBottom: scale(32) },
});
