/*
 * A slider field that writes its unit right after the number, so a value of 40 with "%" shows as
 * "40%".
 */
import { SliderField } from '@/core/forms/SliderField';

interface LookSliderProps {
  label: string;
  value: number;
  min: number;
  max: number;
  unit?: string;
  onChange: (value: number) => void;
}

export const LookSlider = ({ unit = '', ...field }: LookSliderProps) => (
  <SliderField {...field} show={`${field.value}${unit}`} />
);
