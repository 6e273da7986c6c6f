/*
 * Opens the sheets for sold-out dishes and for the zip code of an address; the checkout's error
 * handling uses the latter too.
 */
import { ActionSheet } from '@/component';
import { UpdateZipCode } from '@/component/UpdateZipCode/UpdateZipCode';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { PromptConfig } from '@/shared/PromptConfig';

/**
 * One name goes into the sentence, two or more get a general text. The list must not be empty,
 * since the singular text reads its first name.
 */
export const soldOutText = (names: readonly string[]): string =>
  names.length > 1
    ? PromptConfig.DISHES_SOLD_OUT
    : `The ${names[0]} is sold out or no longer available and will be removed from your order.`;

export const showSoldOutSheet = (names: readonly string[]): void =>
  Navigation.modalV2(ActionSheet, { title: soldOutText(names), primaryText: 'GOT IT' });

export const showZipCodeSheet = (addressId: Maybe<string>, addressName: Maybe<string>): void =>
  Navigation.modalV2(UpdateZipCode, { addressID: addressId ?? '', addressName, type: 'Yarrowby' });
