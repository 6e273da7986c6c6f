/**
 * Expands a compact table of experiments into the definitions that the experiment SDK evaluates on
 * the phone. `toDefinition` joins the segments from `splitSegment`, which deal devices out by
 * their id, with the variants from `variantsOf`. This happens once, when the module loads, and the
 * result keeps the order of the table.
 */
export const NativePushPromptTest = { CONTROL: 'control', PROMPT_ON_RLP: 'prompt-on-rlp' } as const;

interface Flag {
  key: string;
  version: number;
  /** Only apps above this version take part. */
  aboveVersion?: string;
  /**
   * Mixed with the device id to place a device in a range, so a new salt deals all devices out
   * afresh.
   */
  salt: string;
  /** Which part of all devices gets which variant. */
  distributions: readonly { variant: string; range: readonly [from: number, to: number] }[];
}

const USER = ['context', 'user'];
/**
 * Names a segment without conditions: the sole one of a flag for all versions, or the one that
 * follows 'Segment 1'.
 */
const EVERYBODY = 'All Other Users';

/**
 * Without `aboveVersion` the spread adds nothing, so the segment has no `conditions` and takes
 * everyone. 'off' remains for a device that no distribution covers.
 */
const splitSegment = ({ aboveVersion, salt, distributions }: Flag) => ({
  metadata: { segmentName: aboveVersion ? 'Segment 1' : EVERYBODY },
  ...(aboveVersion && {
    conditions: [[{ op: 'version greater', selector: [...USER, 'version'], values: [aboveVersion] }]],
  }),
  bucket: {
    selector: [...USER, 'device_id'],
    salt,
    allocations: [{ range: [0, 100], distributions }],
  },
  variant: 'off',
});

/**
 * 'off' has a key but no value, unlike the variants of the distributions.
 */
const variantsOf = ({ distributions }: Flag) => ({
  ...Object.fromEntries(distributions.map(({ variant }) => [variant, { key: variant, value: variant }])),
  off: { key: 'off', metadata: { default: true } },
});

/** The experiment SDK's own format for flags that it decides on the phone. */
const toDefinition = (flag: Flag) => ({
  key: flag.key,
  metadata: {
    deployed: true,
    evaluationMode: 'local',
    experimentKey: 'exp-1',
    flagType: 'experiment',
    flagVersion: flag.version,
  },
  segments: [
    splitSegment(flag),
    ...(flag.aboveVersion ? [{ metadata: { segmentName: EVERYBODY }, variant: 'off' }] : []),
  ],
  variants: variantsOf(flag),
});

/**
 * The first two flags get a second segment that puts apps at or below their version on 'off'.
 */
const flags: readonly Flag[] = [
  {
    key: 'onboarding-video-test',
    version: 5,
    aboveVersion: '4.10.0',
    salt: 'Tq3Rb8Lm',
    distributions: [
      { variant: 'control', range: [0, 21474837] },
      { variant: 'treatment', range: [21474836, 42949673] },
    ],
  },
  {
    key: 'onboarding_cta_v2',
    version: 6,
    aboveVersion: '4.7.0',
    salt: 'Xv5Hc2Nw',
    distributions: [
      { variant: 'control', range: [0, 14316558] },
      { variant: 'variant-a', range: [14316557, 28633116] },
      { variant: 'variant-b', range: [28633114, 42949673] },
    ],
  },
  {
    key: 'native-push-prompt-placement-test',
    version: 12,
    salt: 'Gm7Jd4Ys',
    distributions: [
      { variant: NativePushPromptTest.CONTROL, range: [0, 21474837] },
      { variant: NativePushPromptTest.PROMPT_ON_RLP, range: [21474836, 42949673] },
    ],
  },
];

/** The experiments that need no response of a server. Overlapping ranges are the vendor's own. */
export const localFlagList = flags.map(toDefinition);
