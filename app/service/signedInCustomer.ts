import { getRootState, type Visit } from '@/framework';

const customerId = () => getRootState().app.user.userInfo?.user_id;

/** Taken before a request; it is over when somebody else, or nobody, is signed in by the time of the response. */
export function signedInCustomer(): Visit {
  const id = customerId();
  return {
    get isOver() {
      return id !== customerId();
    },
  };
}
