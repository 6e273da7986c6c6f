/**
 * Holds the parts of a dish that other records build on, such as images, ratings, allergens and
 * chosen options. A chosen option value is an id with a quantity, and a selection groups such
 * values under their option.
 */
export interface ImageRecord {
  image_url: string;
}

export interface DishImageRecord extends ImageRecord {
  original_file_name?: string | null;
}

export interface ItemVideoRecord {
  video_url: string;
  thumbnail_image_url: string | null;
  original_file_name?: string | null;
}

export interface FeaturedCollectionBadgeRecord {
  featured_collection_name: string;
  badge_title?: string | null;
  collection_badge_icon?: ImageRecord | null;
}

export interface OutOfStockIngredient {
  item_name: string;
  item_number: string;
}

export interface ItemAllergen {
  /** The key by which allergens are compared. */
  name: string;
  display_name: string;
}

export interface OptionValueQuantity {
  option_value_id: string;
  quantity: number;
}

export interface ItemOptionSelection {
  option_id: string;
  /**
   * Ids alone; how many of each were chosen stands in `option_values`.
   */
  option_value_ids: string[];
  option_values: OptionValueQuantity[];
}

export interface DishRating {
  top_rating_text?: string | null;
  taste_rating?: number | null;
}
