import { Share } from 'react-native';

export interface SharedContent {
  message: string;
  /** Android ignores it. */
  url: string;
  title: string;
  subject: string;
}

export interface ShareResult {
  action: string;
  /** What the customer chose; only an iPhone tells. */
  activityType?: string | null;
}

export const openShareSheet = ({ subject, ...content }: SharedContent): Promise<ShareResult> =>
  Share.share(content, { subject });
