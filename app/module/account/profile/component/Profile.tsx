import { ScrollView, StyleSheet, View } from 'react-native';
import { Screen } from '@/component';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { useStoredObject } from '@/platform/useStoredObject';
import type { UserInfoRecord } from '@/service/api/records/customer';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { profileModule } from '../ProfileModule';
import { Avatar } from './Avatar';
import { UserInfoList } from './UserInfoList';

function ProfilePage() {
  const userInfo = useStoredObject<UserInfoRecord>(userStorage, StorageKey.KEY_USER_INFO);
  const isMember = userInfo?.is_member ?? false;

  return (
    <Screen pageTestID="PROFILE_PAGE" headerType={isMember ? 'YELLOW' : 'LIGHT'}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={isMember ? styles.memberPage : styles.page}
        contentContainerStyle={styles.content}
      >
        <Avatar name={userInfo?.first_name} isMember={isMember} style={styles.avatar} />
        <View style={styles.list}>
          <UserInfoList userInfo={userInfo} />
        </View>
      </ScrollView>
    </Screen>
  );
}

export const Profile = profileModule.attachLifecycle(ProfilePage);

const styles = StyleSheet.create({
  memberPage: { backgroundColor: Color.Surface.Membership },
  page: { backgroundColor: CommonStyles.color.warmWhite40rgb },
  content: { flexGrow: 1 },
  avatar: { paddingTop: scale(8), paddingBottom: scale(24) },
  list: { flexGrow: 1, paddingTop: scale(8), backgroundColor: CommonStyles.color.brightWhite },
});
