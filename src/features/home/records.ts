import { answer, listOf, record, text, type RecordOf } from '@/core/api/record';

export const SlideItem = record({ title: text, description: text, image: text });
export type SlideItem = RecordOf<typeof SlideItem>;
export const SliderResponse = answer(listOf(SlideItem));
