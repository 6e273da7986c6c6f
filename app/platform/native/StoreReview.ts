import { phoneModule } from '../phoneModule';

interface StoreReview {
  /** The phone decides whether its prompt really comes up. */
  requestReview(): void | Promise<void>;
}

export const storeReviewStandIn = { requests: 0 };

export const StoreReview = phoneModule<StoreReview>('StoreReview', {
  requestReview() {
    storeReviewStandIn.requests += 1;
  },
});
