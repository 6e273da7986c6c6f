import { actionsOf, call, Module, type Operation, put, register } from '@/framework';
import { AccountWebService } from '@/service/api/AccountWebService';
import { signedInCustomer } from '@/service/signedInCustomer';

declare module '@/framework/modules' {
  interface ModuleTypes {
    credit: CreditModule;
  }
}

interface CreditState {
  totalCredit: number | null;
  formattedTotalCredit: string | null;
}

const initialState: CreditState = { totalCredit: null, formattedTotalCredit: null };

/** The customer's credit balance. */
class CreditModule extends Module<'credit', CreditState> {
  *getCreditBannerData({ refreshFromHomePage }: { refreshFromHomePage?: boolean } = {}): Operation {
    try {
      if (!this.rootState.app.user.isLogin) return;
      const customer = signedInCustomer();
      const balance = yield* call(() => AccountWebService.getTotalCredit());
      if (customer.isOver) return;
      this.setState({
        totalCredit: balance.total_credit,
        formattedTotalCredit: balance.formatted_total_credit,
      });
    } finally {
      if (refreshFromHomePage) yield put(actionsOf('home').setApiQueue('Credit'));
    }
  }

  *clearCreditData(): Operation {
    this.setState(initialState);
  }
}

register(new CreditModule('credit', initialState));
