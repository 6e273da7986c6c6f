/*
 * Draws the card of a location that can't be ordered from yet, with a sign-up button or, once the
 * record says `already_enrolled`, a mark in its place. The same content goes into a plain view in
 * the list and into a touchable one under the map. Signing up dispatches an action with the
 * location's id and keeps no state here, so the mark appears only when a changed record comes in
 * through `item`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Button, CheckCircleFill, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import type { HdrItemRecord } from '@/service/api/records/address';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { LocationActions } from '../hooks';
import { LocationTexts } from './LocationTexts';

/**
 * The presence of `onSwitchMap` is the switch between the two forms; there is no separate flag for
 * the map.
 */
interface RenderComingSoonItemProps extends Partial<Pick<LocationActions, 'onSwitchMap'>> {
  item: HdrItemRecord;
  /** Renders a divider below. */
  showLine?: boolean;
}

const signUp = ({ id }: HdrItemRecord) => dispatch(actionsOf('rlp').comingSoonNotifyHopup({ hdr_id: id }));

const NotifyButton = ({ item }: { item: HdrItemRecord }) => (
  <Button
    type="outlined"
    size="small"
    innerTestID={`${item.name}_hdr_notify_button`}
    style={styles.button}
    onPress={guarded(() => signUp(item))}
  >
    Notify
  </Button>
);

const SignedUp = () => (
  <View style={styles.signedUp}>
    <CheckCircleFill />
    <Text style={styles.done}>Notify</Text>
  </View>
);

/** A location that isn't open yet. Under the map, where `onSwitchMap` is given, its card can be tapped. */
export function RenderComingSoonItem({ item, showLine = false, onSwitchMap }: RenderComingSoonItemProps) {
  const content = (
    <>
      <LocationTexts item={item} isButton={!!onSwitchMap}>
        {!!item.open_date && <Text style={styles.date}>{item.open_date}</Text>}
      </LocationTexts>
      {item.already_enrolled ? <SignedUp /> : <NotifyButton item={item} />}
    </>
  );
  if (!onSwitchMap) {
    return <View style={[styles.card, showLine && styles.line]}>{content}</View>;
  }
  // `showLine` has no effect in this form. A tap here can only pick the location, since
  // `onSwitchMap` never chooses one of type COMING_SOON.
  return (
    <TouchableOpacity
      accessible={false}
      activeOpacity={0.7}
      style={[styles.card, styles.mapCard]}
      onPress={guarded(() => onSwitchMap(item))}
    >
      {content}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: scale(30),
    paddingVertical: scale(20),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(14),
  },
  mapCard: { marginHorizontal: scale(24), marginBottom: scale(16) },
  line: { borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
  date: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(2), color: Color.Text.Highlight },
  button: { width: scale(84) },
  signedUp: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  done: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
});
