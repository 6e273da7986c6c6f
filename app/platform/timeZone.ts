/** The IANA name of the phone's current time zone, which can change while the app runs. */
export const currentTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;
