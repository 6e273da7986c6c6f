/*
 * Offers a way on when there are no restaurants to show: another address if delivery doesn't reach
 * this one, otherwise a retry that reloads the list and, if one is selected, the cuisine.
 */
import { LoadError } from '@/component/LoadError/LoadError';
import { PageNotice } from '@/component/LoadError/PageNotice';
import { useModuleState } from '@/framework';
import { PromptConfig } from '@/shared/PromptConfig';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { openAddressPicker } from '../header/openAddressPicker';
import { refresh } from './refresh';

interface ListErrorProps {
  /** The selected cuisine. */
  cuisine: string | null;
}

/** Shown in place of the restaurants when the load failed or the address isn't served. */
export function ListError({ cuisine }: ListErrorProps) {
  const { rlp, restaurant } = useModuleState({ rlp: ['diningOption'], restaurant: ['outOfServiceHopup'] });
  // The flag counts for delivery only. If it is still set under pickup, the user gets the retry
  // instead.
  if (restaurant.outOfServiceHopup && rlp.diningOption === TolvikDiningOptionView.DELIVERY) {
    return (
      <PageNotice
        title={PromptConfig.OUT_OF_SERVICE_ADDRESS_TITLE}
        description={PromptConfig.OUT_OF_SERVICE_ADDRESS_DESC}
        buttonText={PromptConfig.OUT_OF_SERVICE_ADDRESS_SEC_TITLE}
        onPress={() => openAddressPicker(true)}
      />
    );
  }
  return <LoadError onRetry={() => refresh(cuisine)} />;
}
