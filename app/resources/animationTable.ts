import { addressTransfer } from './animations/addressTransfer';
import { buttonLoading } from './animations/buttonLoading';
import { challengeCompleted } from './animations/challengeCompleted';
import { car, motor } from './animations/courier';
import { emptyOrder } from './animations/emptyOrder';
import { googleReview } from './animations/googleReview';
import { hdrLocation } from './animations/hdrLocation';
import { noChallenges } from './animations/noChallenges';
import { orderDelivered } from './animations/orderDelivered';
import { orderOnTheWay } from './animations/orderOnTheWay';
import { orderPreparing } from './animations/orderPreparing';
import { orderReceived } from './animations/orderReceived';
import { spinner2 } from './animations/spinner2';
import { orderTimeline, shortOrderTimeline } from './animations/timeline';
import { tolvikLoading } from './animations/tolvikLoading';
import { userLocation } from './animations/userLocation';

export const animations = {
  spinner: {
    spinner2: () => spinner2,
    buttonLoading: () => buttonLoading,
  },
  location: {
    userLocation: () => userLocation,
    hdrLocation: () => hdrLocation,
  },
  order: {
    timeline: () => orderTimeline,
    empty: () => emptyOrder,
    short_timeline: () => shortOrderTimeline,
    hdr_received: () => orderReceived,
    hdr_preparing: () => orderPreparing,
    hdr_onTheWay: () => orderOnTheWay,
    hdr_delivered: () => orderDelivered,
  },
  map: {
    tolvikLoading: () => tolvikLoading,
    car: () => car,
    motor: () => motor,
  },
  rlp: {
    addressTransfer: () => addressTransfer,
  },
  challenges: {
    blank: () => noChallenges,
    completed: () => challengeCompleted,
  },
  review: {
    googleReview: () => googleReview,
  },
};
