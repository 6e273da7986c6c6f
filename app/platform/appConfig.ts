import settings from './developmentSettings.json';

/**
 * What the build gives the app. A release takes its values from a file outside the repository: the bundler puts
 * that file in the place of the development settings. Never log this record, for it holds keys.
 */
export interface AppConfig {
  /** Scheme and host of the backend's API, without a closing slash. */
  readonly apiURL: string;
  readonly iOSAPIClientId: string;
  readonly iOSAPISecretKey: string;
  readonly androidAPIClientId: string;
  readonly androidAPISecretKey: string;
  readonly instabugToken: string;
  readonly logServerURL: string;
  readonly merchantIdentifier: string;
  readonly stripeDefaultPublishableKey: string;
  readonly supportEmail: string;
  readonly supportPhone: string;
  readonly supportSMS: string;
  /** "QA" and "QA-BETA" show errors in alerts. */
  readonly env: string;
  /** Seconds until a request to the API is given up. */
  readonly timeout: number;
  readonly mapboxKey: string;
  readonly mapStyleUrl: string;
  readonly googlePayEnv: string;
  readonly branchKey: string;
  /** Scheme and host of the link vendor's API, without a closing slash. */
  readonly branchURL: string;
  /** The preview image of a referral link. */
  readonly referralImageURL: string;
  readonly amplitudeApiKey: string;
  readonly experimentApiKeyAndroid: string;
  readonly experimentApiKeyIOS: string;
  readonly businessID: string;
  /** Begins each of the app's own links, "://" included. */
  readonly urlScheme: string;
  readonly groupId: string;
  readonly tolvikWebURL: string;
  /** The help centre's article on fees. */
  readonly feesArticleURL: string;
  /** Where organisations sign up for a delivery point of their own. */
  readonly organisationProgrammeURL: string;
  /** Stands in for an image of a restaurant's about text that can't be loaded. */
  readonly aboutFallbackImageURL: string;
  /** Country codes to which place searches are limited. */
  readonly locationLimitation?: readonly string[];
  /** The key of the encrypted stores. Changing it makes everything stored on a phone unreadable. */
  readonly storePassPhrase: string;
  /** The hash with which requests are signed, as the backend expects it. */
  readonly hmacHash: string;
}

export const appConfig: AppConfig = settings;
