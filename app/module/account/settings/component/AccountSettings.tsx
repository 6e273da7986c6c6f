import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Screen, Switch, testID, Text } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { Radio } from '@/component/Radio/Radio';
import { type Action, dispatch, useModuleState } from '@/framework';
import { LegalLink } from '@/module/login';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { legalPages } from '@/shared/legalPages';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { LinkRow, Row, SectionTitle } from '../../component/rows';
import { settingsActions } from '../../index';
import { settingsModule } from '../SettingsModule';
import type { NotificationChannels } from '../type';

const labels = { push_notifications: 'Push Notifications', text_message: 'Text Message' } as const;

const dispatchOnce = (action: Action) => PreventDoublePress.onPress(() => dispatch(action));

const DeliveryRow = ({ channel, isChosen }: { channel: keyof NotificationChannels; isChosen: boolean }) => (
  <Pressable
    {...testID(`delivery_${channel}`)}
    role="radio"
    aria-checked={isChosen}
    disabled={isChosen}
    onPress={() => dispatchOnce(settingsActions.updateDelivery(channel))}
  >
    <Row label={labels[channel]}>
      <Radio checked={isChosen} />
    </Row>
  </Pressable>
);

const DeliveryUpdates = ({ channels }: { channels: Partial<NotificationChannels> }) => (
  <>
    <SectionTitle>DELIVERY UPDATES</SectionTitle>
    <DeliveryRow channel="push_notifications" isChosen={channels.push_notifications ?? true} />
    <DeliveryRow channel="text_message" isChosen={channels.text_message ?? false} />
    <Text style={styles.note}>
      Delivery updates are core to the Tolvik experience{'\n'}
      and can’t be turned off. If you select Text Message,{'\n'}
      message and data rates may apply.
    </Text>
  </>
);

interface MarketingRowProps {
  channel: keyof NotificationChannels;
  channels: Partial<NotificationChannels>;
  action: (isOn: boolean) => Action;
}

const MarketingRow = ({ channel, channels, action }: MarketingRowProps) => (
  <Row label={labels[channel]}>
    <Switch
      accessibilityLabel={labels[channel]}
      innerTestID={`marketing_${channel}`}
      value={channels[channel] ?? false}
      onValueChange={(isOn) => dispatchOnce(action(isOn))}
    />
  </Row>
);

const Marketing = ({ channels }: { channels: NotificationChannels }) => (
  <>
    <SectionTitle innerTestID="marketing_on_settings_page">MARKETING</SectionTitle>
    <MarketingRow channel="push_notifications" channels={channels} action={settingsActions.updateMarketing} />
    <MarketingRow
      channel="text_message"
      channels={channels}
      action={settingsActions.updateMarketingTextMessage}
    />
    <Text style={styles.note}>
      By turning on this option, you agree to receive reoccurring and automated marketing messages from
      Tolvik. Message & data rates may apply. View{' '}
      <LegalLink url={legalPages.terms} style={styles.link}>
        Terms & Conditions
      </LegalLink>{' '}
      and our{' '}
      <LegalLink url={legalPages.privacy} style={styles.link}>
        Privacy Policy.
      </LegalLink>
    </Text>
  </>
);

const LegalRow = () => (
  <LinkRow label="Legal" innerTestID="legal_on_settings_page" onPress={() => Navigation.switch('About')} />
);

function AccountSettings() {
  const { user, settings } = useModuleState({
    user: ['userInfo'],
    settings: ['deliveryNotifications', 'marketing', 'hasLoadFailed'],
  });
  const { deliveryNotifications, marketing, hasLoadFailed } = settings;

  return (
    <Screen
      pageTestID={user.userInfo ? 'SETTINGS_PAGE' : undefined}
      headerType="LIGHT"
      titleConfig={{ title: 'SETTINGS' }}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {!user.userInfo && <LegalRow />}
        {user.userInfo && hasLoadFailed && (
          <LoadError onRetry={() => dispatch(settingsActions.getSettings())} />
        )}
        {user.userInfo && deliveryNotifications && marketing && (
          <>
            <DeliveryUpdates channels={deliveryNotifications} />
            <Marketing channels={marketing} />
            <LegalRow />
            <SectionTitle>ACCOUNT</SectionTitle>
            <LinkRow
              label="Delete account"
              labelStyle={styles.warning}
              onPress={() => Navigation.switch('AccountDeletionLegal')}
            />
          </>
        )}
      </ScrollView>
    </Screen>
  );
}

export const Settings = settingsModule.attachLifecycle(AccountSettings);

const styles = StyleSheet.create({
  content: { paddingHorizontal: CommonStyles.padding, paddingBottom: scale(48) },
  note: {
    ...FontStyle.ParagraphXXSmall,
    marginTop: scale(12),
    marginBottom: scale(8),
    color: Color.Text.Subtle,
  },
  link: { fontSize: FontStyle.ParagraphXXSmall.fontSize },
  warning: { color: Color.Text.Warning },
});
