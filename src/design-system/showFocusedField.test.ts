import { TextInput } from 'react-native';

import { showFocusedField } from './showFocusedField';

/** A drawer that begins 100 px below the window's top. It shows the first 300 px of its content. */
const openDrawer = (fieldTop: number) => {
  const scrollTo = jest.fn();
  const measured = (top: number, height: number) => (tell: (...place: number[]) => void) => tell(0, top, 320, height);
  const field = {
    measureInWindow: measured(100 + fieldTop, 56),
    measureLayout: (_content: object, tell: (...place: number[]) => void) => tell(0, fieldTop, 320, 56),
  };
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field as never);
  showFocusedField({
    current: { getInnerViewRef: () => ({}), measureInWindow: measured(100, 300), scrollTo } as never,
  });
  return scrollTo;
};

it('scrolls to the field that the keyboard has pushed out of sight, and to no other', () => {
  const { y } = openDrawer(280).mock.calls[0][0];
  expect(280 - y).toBeGreaterThan(0);
  expect(280 + 56 - y).toBeLessThanOrEqual(300);
  expect(openDrawer(200)).not.toHaveBeenCalled();
});
