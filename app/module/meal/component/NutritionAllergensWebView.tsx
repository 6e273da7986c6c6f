import type { StackScreenProps } from '@react-navigation/stack';
import { Screen } from '@/component';
import { PdfView } from '@/platform/view/PdfView';
import type { RouteParams } from '@/service/navigation/RouteParams';

type Props = StackScreenProps<RouteParams, 'NutritionAllergensWebView'>;

/** Shows one PDF: nutrition facts, a recipe card or preparation instructions. */
export const NutritionAllergensWebView = ({ route: { params }, navigation }: Props) => (
  <Screen>
    <PdfView url={params.url} onOpenedOutside={() => navigation.goBack()} />
  </Screen>
);
