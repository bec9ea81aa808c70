/*
 * Keeps heights in centimetres and shows them in centimetres or in feet and inches. Both lists
 * come from one range; the imperial one drops repeated labels, so its rows do not match the metric
 * rows by index. The unit comes from persistence, with the device's region as the fallback, and
 * decides which format and list apply.
 */
import {strings} from '@/resources/strings';
import {logFailure} from '../guard';
import {
  DeviceSettingsKeys,
  initialPersistence,
  Persistence,
  PersistenceScopes,
} from '../persistence';
import {usesMetricSystem} from './deviceRegion';

// All heights are whole centimetres.

export {usesMetricSystem};

export const DefaultHeight = 170;
const LOWEST = 90;
const HIGHEST = 240;

/**
 * These values are also what is stored on the device, so changing one changes how an earlier
 * choice is read.
 */
export const DisplayFormat = {Cm: 'cm', Inch: 'inch'} as const;
export type DisplayFormat = (typeof DisplayFormat)[keyof typeof DisplayFormat];

export const DisplayFormats = [DisplayFormat.Cm, DisplayFormat.Inch].map(unit => ({
  label: unit,
  value: unit,
}));

/** 180 becomes 5'11". */
export const convertToImperial = (height: number) => {
  // Rounded before it is split, so the inches stay below 12: 182 cm are 71.65 inches, hence 72 and
  // 6'0", not 5'12".
  const inches = Math.round(height / 2.54);
  return `${Math.floor(inches / 12)}'${inches % 12}"`;
};

export const formatHeightMetric = (height: number) =>
  strings.formatString(strings['edit-profile-screen-height-value-format'], height);

/** The unit that was last chosen on this device, else that of its region. */
export const preferredUnit = (): DisplayFormat => {
  const unit = initialPersistence.read(
    PersistenceScopes.DeviceSettings,
    DeviceSettingsKeys.PreferredMeasureSystem,
  );
  // Any stored text other than "cm" counts as inches; the region decides only when nothing is
  // stored.
  const isMetric = unit ? unit === DisplayFormat.Cm : usesMetricSystem;
  return isMetric ? DisplayFormat.Cm : DisplayFormat.Inch;
};

export const storePreferredUnit = (unit: DisplayFormat) =>
  Persistence.shared(PersistenceScopes.DeviceSettings)
    .storeAsync(DeviceSettingsKeys.PreferredMeasureSystem, unit)
    .catch(logFailure('Storing the unit of heights'));

export const formatHeight = (height: number, unit: DisplayFormat) =>
  unit === DisplayFormat.Cm ? formatHeightMetric(height) : convertToImperial(height);

/** Another member's height in this member's unit. */
export const getDisplayHeight = (height: number) => formatHeight(height, preferredUnit());

/**
 * Both ends are included: 240 - 90 + 1 = 151 heights.
 */
const heights = Array.from({length: HIGHEST - LOWEST + 1}, (_, index) => LOWEST + index);

export const HeightItemsMetric = heights.map(height => ({label: height, value: height}));

/** An inch spans several centimetres: each label stands once, with its lowest height. */
export const HeightItemsImperial = heights
  .map(height => ({label: convertToImperial(height), value: height}))
  .filter(({label}, index, all) => all[index - 1]?.label !== label);

/**
 * The rows keep the order of the items, so an index from findHeightIndex fits both.
 */
const wheelOf = (items: {label: string | number; value: number}[]) => ({
  items,
  rows: items.map(({label}) => String(label)),
});

/** The rows of a wheel of heights in each unit, and of the wheel of units. */
export const heightWheels = {
  [DisplayFormat.Cm]: wheelOf(HeightItemsMetric),
  [DisplayFormat.Inch]: wheelOf(HeightItemsImperial),
};
export const unitRows = DisplayFormats.map(({label}) => label);

/**
 * Looks for the exact centimetres in the metric list, but for the label in the imperial one, where
 * 183 leads to the row of 182. A height that is not found, such as 300, gives the first row
 * instead of -1.
 */
export const findHeightIndex = (height: number, isMetric: boolean) => {
  const label = convertToImperial(height);
  const index = isMetric
    ? HeightItemsMetric.findIndex(item => item.value === height)
    : HeightItemsImperial.findIndex(item => item.label === label);
  return Math.max(0, index);
};

/**
 * The strict comparison keeps the earlier item on a tie: 186 is 1 away from both 185 and 187 and
 * gives 185.
 */
export const findClosestImperialHeight = (height: number) =>
  HeightItemsImperial.reduce((closest, item) =>
    Math.abs(item.value - height) < Math.abs(closest.value - height) ? item : closest,
  );
