import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { localRestaurants } from './localRestaurants';
import type { LocalRestaurant, Restaurant, SignatureRestaurant } from './restaurant';
import { signatureRestaurants } from './signatureRestaurants';

const withIds = <Entry extends SignatureRestaurant | LocalRestaurant>(
  entries: Readonly<Record<string, Entry>>,
): (Entry & { id: string })[] => Object.entries(entries).map(([id, entry]) => ({ ...entry, id }));

const table: readonly Restaurant[] = [
  ...withIds<SignatureRestaurant>(signatureRestaurants),
  ...withIds<LocalRestaurant>(localRestaurants),
];

const createList = () => ({ restaurants: table });

export const restaurantsOf = (backend: Backend): readonly Restaurant[] =>
  backend.data(createList).restaurants;

/** Sets the number of restaurants for a benchmark, repeating the real ones with numbered names. */
export function changeNumberOfRestaurants(backend: Backend, count: number): void {
  const rounds = Array.from({ length: Math.ceil(count / table.length) }, (_, round) => round + 1);
  backend.data(createList).restaurants = rounds
    .flatMap((round) =>
      table.map((restaurant) =>
        round === 1
          ? restaurant
          : { ...restaurant, id: `${restaurant.id}-${round}`, name: `${restaurant.name} ${round}` },
      ),
    )
    .slice(0, count);
}

/** The restaurant that a request names in its path. */
export function findRestaurant({ backend, params }: BackendRequest): Restaurant {
  const restaurant = restaurantsOf(backend).find(({ id }) => id === params.id);
  if (!restaurant) {
    throw new BackendError(ErrorCode.NOT_FOUND, `There is no restaurant ${params.id}`);
  }
  return restaurant;
}
