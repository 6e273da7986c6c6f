import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { useBackButton } from '@/component/useBackButton';
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { Debounce, guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { orderRateActions } from '../../index';
import { orderRateModule } from '../OrderReviewModule';
import { QuestionForm } from './QuestionForm';

const goToPreviousQuestion = () => dispatch(orderRateActions.goToPreviousQuestion());

function QuestionPages() {
  const { orderId, pages, pageIndex } = useModuleState('orderRate', ['orderId', 'pages', 'pageIndex']);
  const [{ debounce }] = useState(() => new Debounce());
  const page = pages[pageIndex];
  useBackButton(() => debounce(goToPreviousQuestion, 300));

  return (
    <Screen
      pageTestID="ORDER_RATE_PAGE"
      titleConfig={{ title: 'Rate order' }}
      hideBackIcon={pageIndex === 0}
      leftIconConfig={{ onPress: goToPreviousQuestion }}
      rightIconConfig={{
        rightView: <CloseButton style={styles.close} onPress={guarded(Navigation.goBack)} />,
      }}
    >
      <View
        accessible
        role="progressbar"
        aria-valuemin={0}
        aria-valuemax={pages.length}
        aria-valuenow={pageIndex + 1}
        style={styles.progress}
      >
        {pages.map((_, index) => (
          <View key={index} style={[styles.step, index <= pageIndex && styles.reached]} />
        ))}
      </View>
      {page && (
        <QuestionForm
          // A link may have brought the questions about another order.
          key={`${orderId} ${pageIndex}`}
          page={page}
          pageIndex={pageIndex}
          isLast={pageIndex === pages.length - 1}
        />
      )}
    </Screen>
  );
}

export const OrderRate = orderRateModule.attachLifecycle(QuestionPages);

const styles = StyleSheet.create({
  close: { width: CommonStyles.headerIconWidth, height: CommonStyles.headerIconWidth },
  progress: { flexDirection: 'row', gap: scale(4), paddingHorizontal: CommonStyles.padding },
  step: { flex: 1, height: scale(4), borderRadius: scale(2), backgroundColor: Color.Interactive.Disabled },
  reached: { backgroundColor: Color.Surface.Highlight },
});
