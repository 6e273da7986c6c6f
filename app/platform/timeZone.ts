/** The IANA name of the zone in which the phone is now; a journey changes it. */
export const currentTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;
