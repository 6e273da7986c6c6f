import { EventCollectService } from '../../analytics/EventCollectService';
import { harmless } from '../../analytics/harmless';
import { SessionService } from '../../service/SessionService';

export class PickUpEvent {
  static readonly logPickupListViewClicked = harmless('Pickup_ListView_Clicked', () =>
    EventCollectService.logCustomAction('Pickup_ListView_Clicked', { Address: SessionService.eventAddress }),
  );
}
