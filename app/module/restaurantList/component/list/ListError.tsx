import { LoadError } from '@/component/LoadError/LoadError';
import { PageNotice } from '@/component/LoadError/PageNotice';
import { useModuleState } from '@/framework';
import { PromptConfig } from '@/shared/PromptConfig';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { changePlace } from '../header/changePlace';
import { refresh } from './refresh';

interface ListFailureProps {
  /** What the list was narrowed to. */
  cuisine: string | null;
}

/** Stands where the restaurants would, when there was no answer or none for this address. */
export function ListError({ cuisine }: ListFailureProps) {
  const { rlp, restaurant } = useModuleState({ rlp: ['diningOption'], restaurant: ['outOfServiceHopup'] });
  if (restaurant.outOfServiceHopup && rlp.diningOption === TolvikDiningOptionView.DELIVERY) {
    return (
      <PageNotice
        title={PromptConfig.OUT_OF_SERVICE_ADDRESS_TITLE}
        description={PromptConfig.OUT_OF_SERVICE_ADDRESS_DESC}
        buttonText={PromptConfig.OUT_OF_SERVICE_ADDRESS_SEC_TITLE}
        onPress={() => changePlace(true)}
      />
    );
  }
  return <LoadError onRetry={() => refresh(cuisine)} />;
}
