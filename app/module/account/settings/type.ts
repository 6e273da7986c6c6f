export interface NotificationChannels {
  text_message: boolean;
  push_notifications: boolean;
}

export interface NotificationSettingsRecord {
  /** The app writes exactly one of the two as true. */
  delivery_notifications: NotificationChannels;
  marketing: NotificationChannels;
}

export interface DeleteAccountCheckRecord {
  has_order_in_progress: boolean;
  has_credit_available: boolean;
  total_credit: number | string;
}
