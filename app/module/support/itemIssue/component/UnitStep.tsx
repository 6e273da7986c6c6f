/*
 * Frames a page about one unit of a report: it shows the unit with its position, puts the step's
 * own content below and "Next" in the footer. From the issue so far it derives the event
 * attributes, which ReportScreen receives as the current ones. On "Next" the same attributes are
 * reported and then handed to onNext, so that the caller can carry them to the next page.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/component';
import { FontStyle } from '@/shared/FontStyle';
import { Thumbnail } from '../../common/component/images';
import { PageBody, PageButton } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import { ReportScreen } from '../../common/component/SupportScreen';
import { SelfServiceScreenNames } from '../../constants';
import { SupportEvent } from '../../SupportEvent';
import type {
  ItemIssueRecord,
  OrderItemIssueParams,
  SelfServiceData,
  SelfServiceEventAttributes,
  SelfServiceOrderItemRecord,
} from '../../type';
import { itemsDetail, reasonsOf } from '../report';

export interface StepProps {
  params: OrderItemIssueParams;
  data: SelfServiceData;
  /** The line of the unit that is shown. */
  item: SelfServiceOrderItemRecord;
}

interface UnitStepProps extends StepProps {
  /** What has been said about the unit so far. */
  issue: ItemIssueRecord;
  /**
   * While this is false, "Next" is disabled; the reason step needs at least one code.
   */
  isComplete: boolean;
  /**
   * Gets the attributes that have just been reported; the page that follows takes them as its
   * received ones.
   */
  onNext: (eventAttributes: SelfServiceEventAttributes) => void;
  children: ReactNode;
}

/** The frame of both steps of a unit: which unit it is, "Next", and the step's events. */
export function UnitStep({ params, data, item, issue, isComplete, onNext, children }: UnitStepProps) {
  // orderItems holds the units still to do, starting with the one shown, while totalItems stays
  // the same. With 3 units in total, 3 left reads "ITEM 1 OF 3" and 1 left reads "ITEM 3 OF 3".
  const { totalItems, orderItems } = params;
  const isNote = params.type === 'text';
  // The received attributes come first, so that this step's values replace those of an earlier
  // step. The detail covers this unit alone: two reasons for dish-a give "{dish-a: 2}".
  const attributes = {
    ...params.eventAttributes,
    Self_Service_Screen_Names: SelfServiceScreenNames[isNote ? 'ADD_NOTES' : 'SELECT_ITEM_SUB_ISSUES'],
    Issue_Items_Detail: itemsDetail([issue], data.self_service_order),
    Self_Service_Sub_Issues: reasonsOf([issue], data.item_issue_reasons)
      .map(({ reason_description }) => reason_description)
      .join(','),
  };
  const goNext = () => {
    SupportEvent.selfServiceProgressed(attributes);
    onNext(attributes);
  };

  return (
    <ReportScreen pageTestID="ITEM_ISSUE_PAGE" received={params.eventAttributes} current={attributes}>
      <PageBody
        hasFields={isNote}
        footer={
          <PageButton disabled={!isComplete} onPress={goNext}>
            Next
          </PageButton>
        }
      >
        <View style={supportStyles.row}>
          <Thumbnail uri={item.thumbnail_image_url} size={60} />
          <View style={supportStyles.grow}>
            {totalItems > 1 && (
              <Text style={supportStyles.eyebrow}>
                ITEM {totalItems - orderItems.length + 1} OF {totalItems}
              </Text>
            )}
            <Text style={FontStyle.ParagraphMediumMed}>{item.menu_item_name}</Text>
          </View>
        </View>
        {children}
      </PageBody>
    </ReportScreen>
  );
}
