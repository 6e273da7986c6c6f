import type { ComponentType } from 'react';

export const modalRoutes = ['Modal', 'ModalV2', 'ModalV3', 'TransparentModal', 'ModalFromTop'] as const;

export type ModalRoute = (typeof modalRoutes)[number];

/** A hop-up's presentation options and callbacks. */
export type ModalOptions = {
  /** Runs after the close control or a tap on the backdrop dismissed the hop-up; a button doesn't count. */
  onDismiss?: () => void;
  onClose?: () => void;
  /** Dismissing leaves the hop-up open: its opener removes it. */
  ignoreGoBack?: boolean;
  /** A tap on the backdrop does nothing. */
  disabledModalGoBack?: boolean;
  fullScreen?: boolean;
  centered?: boolean;
  /** The next `Navigation.modal` closes this hop-up first. */
  dismissModal?: boolean;
  modalParams?: { modalKey?: string; noShowTheSameModal?: boolean };
  /** Lets other features find the hop-up among `Navigation.routes`. */
  modalKey?: string;
  pageTestID?: string;
};

/** Options for a hop-up that isn't opened again while it is the one opened last. */
export const onlyOnce = (modalKey: string) => ({ modalParams: { modalKey, noShowTheSameModal: true } });

/** Properties of a hop-up that decide on its route and name it for test automation. */
export type HopUpTraits = { isFromTop?: boolean; transparent?: boolean; pageTestID?: string };

/** Given by the modal container; values of these names among an opener's properties never arrive. */
type SuppliedByContainer = 'onDismiss' | 'onClose' | 'centered' | 'route' | 'navigation';

export type HopUpProps<Props> = Omit<Props, SuppliedByContainer> & HopUpTraits;

/** The container can't know the properties of each hop-up: the modal operations check them where one is opened. */
export type HopUpComponent = ComponentType<Record<string, unknown>>;

export type ModalRouteParams = ModalOptions & {
  ComponentType: HopUpComponent;
  props: HopUpTraits & Record<string, unknown>;
};
