import { shallowEqual, useSelector } from 'react-redux';
import type { ModuleName, ModuleState, RootState } from './modules';
import { showLoading } from './reducer';

type FieldOf<Name extends ModuleName> = keyof NonNullable<ModuleState<Name>>;

/** A branch that may be absent gives an empty record, so its fields may be missing. */
type Picked<State, Field extends keyof NonNullable<State>> = undefined extends State
  ? Partial<Pick<NonNullable<State>, Field>>
  : Pick<NonNullable<State>, Field>;

type Selection = { readonly [Name in ModuleName]?: readonly FieldOf<Name>[] };

type Selected<Chosen extends Selection> = {
  readonly [Name in keyof Chosen & ModuleName]: Chosen[Name] extends readonly (infer Field extends
    FieldOf<Name>)[]
    ? Picked<ModuleState<Name>, Field>
    : never;
};

type Fields = Readonly<Record<string, unknown>>;

const EMPTY: Fields = {};

/** Runs after every change of the store, in every mounted screen. */
function pick({ app }: RootState, name: string, fields: readonly string[]): Fields {
  const branch = ((app as Readonly<Record<string, unknown>>)[name] ?? EMPTY) as Fields;
  const picked: Record<string, unknown> = {};
  for (const field of fields) {
    if (field in branch) {
      picked[field] = branch[field];
    }
  }
  return picked;
}

type FieldNames = Readonly<Record<string, readonly string[]>>;

function pickAll(rootState: RootState, selection: FieldNames): Readonly<Record<string, Fields>> {
  return Object.fromEntries(
    Object.entries(selection).map(([name, fields]) => [name, pick(rootState, name, fields)]),
  );
}

function areAllEqual(a: unknown, b: unknown): boolean {
  const [before, after] = [a, b] as Readonly<Record<string, Fields>>[];
  return Object.entries(after ?? {}).every(([name, fields]) => shallowEqual(before?.[name], fields));
}

/**
 * Some fields of a module's state: `useModuleState('cart', ['cartInfo'])`; of several modules:
 * `useModuleState({cart: ['cartInfo'], main: ['muted']})`. Renders again only when one of them changes.
 */
export function useModuleState<Name extends ModuleName, Field extends FieldOf<Name>>(
  name: Name,
  fields: readonly Field[],
): Picked<ModuleState<Name>, Field>;
export function useModuleState<const Chosen extends Selection>(selection: Chosen): Selected<Chosen>;
export function useModuleState(chosen: string | FieldNames, fields: readonly string[] = []): unknown {
  return useSelector(
    (rootState: RootState) =>
      typeof chosen === 'string' ? pick(rootState, chosen, fields) : pickAll(rootState, chosen),
    typeof chosen === 'string' ? shallowEqual : areAllEqual,
  );
}

/** A module's whole state: renders again after every change of it. */
export function useStoreState<Name extends ModuleName>(name: Name): Picked<ModuleState<Name>, FieldOf<Name>> {
  return useSelector(({ app }: RootState) => app[name] ?? EMPTY) as Picked<ModuleState<Name>, FieldOf<Name>>;
}

export function useLoadingStatus(identifier?: string): boolean {
  return useSelector((rootState: RootState) => showLoading(rootState, identifier));
}

/** Whether any of the loading identifiers is active. */
export function useLoadings(identifiers: readonly string[]): boolean {
  return useSelector((rootState: RootState) => identifiers.some((name) => showLoading(rootState, name)));
}

/** Whether each of the loading identifiers is active, in the same order. */
export function useMapLoadings(identifiers: readonly string[]): readonly boolean[] {
  return useSelector(
    (rootState: RootState) => identifiers.map((name) => showLoading(rootState, name)),
    shallowEqual,
  );
}
