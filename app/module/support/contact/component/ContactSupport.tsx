/*
 * Offers text, email and phone as rows under a hint that is fetched on mount. Text and email act
 * at once, while phone first opens a sheet, the system's own where there is one. Text, email and
 * call each log a contact with the channel used.
 */
import { useEffect } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { LineBone } from '@/component/Skeleton/LineBone';
import { dispatch, useLoadingStatus, useModuleState } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { copyText } from '@/platform/native/clipboard';
import { openLink } from '@/platform/native/linkOpener';
import { showSystemActionSheet } from '@/platform/native/systemActionSheet';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { PhoneActionUtil } from '@/shared/PhoneActionUtil';
import { scale } from '@/shared/scale';
import { Paragraph } from '../../common/component/PageBody';
import { Row } from '../../common/component/Row';
import { openConversation, textChannel } from '../../common/escalation';
import {
  SUPPORT_HINT_LOADING,
  SupportAction,
  SupportContactedChannel,
  SupportContactedClickSource,
  SupportContactedPageSource,
} from '../../constants';
import { supportActions } from '../../index';
import { AndroidActionSheet } from './AndroidActionSheet';

/**
 * Click source and page source are the same for each channel, so callers pass only what differs.
 */
function logContact(channel: SupportContactedChannel): void {
  const clickSource = SupportContactedClickSource.Contact_Type;
  const pageSource = SupportContactedPageSource.Account_Page;
  dispatch(supportActions.logSupportContacted({ clickSource, pageSource, channel }));
}

function sendText(): void {
  openConversation();
  logContact(textChannel);
}

function sendEmail(): void {
  // A rejected link is swallowed here, and the contact below is logged without waiting for the
  // link to open.
  openLink(`mailto:${appConfig.supportEmail}`).catch(() => undefined);
  logContact(SupportContactedChannel.Email);
}

/**
 * Both kinds of sheet end here, so a call is logged when it is chosen and not when the phone row
 * is pressed.
 */
function callSupport(): void {
  PhoneActionUtil.callPhone(appConfig.supportPhone);
  logContact(SupportContactedChannel.Phone);
}

function showNumberSheet(): void {
  const phone = appConfig.supportPhone;
  // The helper itself is tested, not the platform name: where it is absent, the app's own sheet
  // gets the same number and the same call step.
  if (!showSystemActionSheet) {
    Navigation.modal(AndroidActionSheet, { action: SupportAction.PHONE, phone, actionFunc: callSupport });
    return;
  }
  // The indexes in the callback follow the order of these labels, so a new label must be matched
  // there. Index 0, Cancel, meets neither test and does nothing; index 2 copies the number without
  // logging a contact.
  showSystemActionSheet(['Cancel', `${SupportAction.PHONE} ${phone}`, 'Copy Number'], 0, (index) => {
    if (index === 1) callSupport();
    if (index === 2) copyText(phone);
  });
}

/**
 * Reads styles, which is declared further down. That works because icon runs only during render,
 * after the module has loaded.
 */
const icon = (source: ImageSourcePropType) => <Image source={source} style={styles.icon} />;

/** The three ways to a person. */
export function ContactSupport() {
  const { supportHint } = useModuleState('support', ['supportHint']);
  const isLoading = useLoadingStatus(SUPPORT_HINT_LOADING);
  const { text, email, phone } = Resources.icons.support;
  // The empty dependency list requests the hint once per mount.
  useEffect(() => {
    dispatch(supportActions.getCustomerSupportHint());
  }, []);

  // A hint already in state is shown even while a new one loads. The skeleton appears only when
  // there is no hint and loading is under way; with neither, the space holds no content.
  return (
    <View {...testID('CONTACT_SUPPORT_PAGE')}>
      <Text role="heading" style={FontStyle.HeadingSmall}>
        Contact Us
      </Text>
      <View style={styles.hint}>
        {supportHint ? <Paragraph>{supportHint}</Paragraph> : isLoading && <LineBone line={2} />}
      </View>
      <Row
        title={SupportAction.TEXT}
        start={icon(text)}
        end={<Text style={styles.recommended}>Recommended</Text>}
        onPress={sendText}
      />
      <Row title={SupportAction.EMAIL} start={icon(email)} end={null} onPress={sendEmail} />
      <Row title={SupportAction.PHONE} start={icon(phone)} end={null} onPress={showNumberSheet} />
    </View>
  );
}

const styles = StyleSheet.create({
  hint: { marginBottom: scale(12) },
  icon: { width: scale(30), height: scale(30), marginVertical: scale(4) },
  recommended: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Highlight },
});
