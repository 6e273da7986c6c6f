import { useRef } from 'react';
import { Image, type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { Screen, Text } from '@/component';
import { Resources } from '@/resources';
import brandMark from '@/resources/icons/tolvik.png';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { openLink } from '@/shared/openLink';
import { scale } from '@/shared/scale';
import type { Block, LegalPage, LinkTarget } from '../blocks';
import { TextBlock } from './TextBlock';

const titles = { Terms: 'Terms of Service', PrivacyPolicy: 'Privacy Policy' } as const;

const openPage = (page: LegalPage) => Navigation.switch(page, { title: titles[page] });

const FooterLink = ({ page }: { page: LegalPage }) => (
  <Text role="link" style={styles.footerEntry} onPress={() => openPage(page)}>
    {titles[page]}
  </Text>
);

const Footer = () => (
  <View style={styles.footer}>
    <Image source={brandMark} style={styles.brandMark} />
    <Text style={styles.footerEntry}>Contact</Text>
    <FooterLink page="PrivacyPolicy" />
    <FooterLink page="Terms" />
    <Text style={CommonStyles.legal}>© 2020 Tolvik. All rights reserved.</Text>
  </View>
);

interface LegalTextPageProps {
  /** Stands in the page's header. */
  title?: string;
  /** The document's name, on two lines. */
  name: string;
  blocks: readonly Block[];
}

/** The whole text is laid out at once, so every section's position is known before a link to it is pressed. */
export function LegalTextPage({ title, name, blocks }: LegalTextPageProps) {
  const scrollView = useRef<ScrollView>(null);
  const headerHeight = useRef(0);
  const positions = useRef<number[]>([]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent, section: number) => {
    positions.current[section] = nativeEvent.layout.y;
  };
  const hyperlink = (section: number) => {
    const y = (positions.current[section] ?? 0) + headerHeight.current;
    scrollView.current?.scrollTo({ x: 0, y, animated: true });
  };
  const follow = (target: LinkTarget) => {
    if ('page' in target) openPage(target.page);
    if ('url' in target) openLink(target.url);
    if ('section' in target) hyperlink(target.section);
  };

  return (
    <Screen titleConfig={{ title }} leftIconConfig={{ iconType: 'close' }}>
      <ScrollView ref={scrollView} showsVerticalScrollIndicator={false}>
        <View
          style={styles.header}
          onLayout={({ nativeEvent }) => {
            headerHeight.current = nativeEvent.layout.height;
          }}
        >
          <Image source={Resources.imgs.tolvik.wordmark} />
          <Text role="heading" style={styles.name}>
            {name}
          </Text>
          <Text style={CommonStyles.body1}>Last Updated: September 15, 2020</Text>
        </View>
        <View style={styles.text}>
          {blocks.map((block, index) => {
            const { section } = block;
            return (
              <TextBlock
                key={index}
                block={block}
                onLink={follow}
                onLayout={section === undefined ? undefined : (event) => onLayout(event, section)}
              />
            );
          })}
        </View>
        <Footer />
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: scale(20), paddingTop: scale(20), paddingBottom: scale(40) },
  name: { ...CommonStyles.heading1, color: CommonStyles.color.black, textAlign: 'center' },
  text: { padding: CommonStyles.padding, backgroundColor: Color.Background.Subdued },
  footer: {
    alignItems: 'flex-start',
    gap: scale(16),
    paddingVertical: scale(44),
    paddingHorizontal: CommonStyles.padding,
    backgroundColor: CommonStyles.color.darkForestGreen,
  },
  brandMark: { marginBottom: scale(8) },
  footerEntry: { ...CommonStyles.body2, color: CommonStyles.color.brightWhite },
});
