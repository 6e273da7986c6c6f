export interface TotalCreditRecord {
  total_credit: number;
  formatted_total_credit: string;
}

export interface CreditHistoryRecord {
  customer_credit_track_id: string;
  type: string;
  formatted_credit: string;
  created_time?: Date | null;
  expire_date?: Date | null;
}

export interface CreditHistoryPageRecord {
  page_index: number;
  total_page: number;
  credit_histories?: CreditHistoryRecord[] | null;
}

export const CREDIT_HISTORY_LOADING = 'CREDIT_HISTORY_LOADING';

export const CreditPageSource = { Deeplink: 'Deeplink', Self_Service: 'Self Service' } as const;
export type CreditPageSource = (typeof CreditPageSource)[keyof typeof CreditPageSource];

export interface CreditRouteParams {
  pageSource?: CreditPageSource;
}
