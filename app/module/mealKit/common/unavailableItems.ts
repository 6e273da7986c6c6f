import { responseErrorMessage } from '@/service/responseErrorCode';

interface UnavailableItem {
  item_id: string;
  item_name: string;
}

function parse(message: string): unknown {
  try {
    return JSON.parse(message);
  } catch {
    return undefined;
  }
}

/** The message of UNAVAILABLE_ITEMS is a sentence or a JSON list. Returns null when it says nothing to show. */
export function readUnavailableItems(error: unknown): { title: string; items: UnavailableItem[] } | null {
  const message = responseErrorMessage(error);
  if (!message) return null;
  const list = parse(message);
  if (list === undefined) return { title: message, items: [] };
  if (!Array.isArray(list) || list.length === 0) return null;
  const items = list as UnavailableItem[];
  const names = items.map(({ item_name }) => item_name).join(', ');
  return {
    title: `${names} ${items.length > 1 ? 'are' : 'is'} sold out and will be removed from your order`,
    items,
  };
}
