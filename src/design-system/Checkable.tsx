import { Platform, type ViewProps } from 'react-native';

import { goToChoice } from './choiceKeys';
import { TouchArea, type TouchAreaProps } from './TouchArea';

/**
 * With `onPress`, this is a control, and screen readers need a name for it. Without `onPress`, it only shows the state, and
 * the row around it is the control.
 */
export type CheckableProps = { isChecked?: boolean; disabled?: boolean; testID?: string } & (
  | { onPress: () => void; 'aria-label': string }
  | { onPress?: undefined; 'aria-label'?: undefined }
);

type Control = TouchAreaProps & { role: 'checkbox' | 'radio'; isChecked?: boolean };

/** The area of a check box or radio button. */
export const Checkable = ({ isChecked = false, ...area }: Control) => (
  <TouchArea
    aria-checked={area.onPress && isChecked}
    {...(Platform.OS === 'web' && area.onPress && !area.disabled && { onKeyDown: answerKeys(area.onPress, area.role) })}
    {...area}
  />
);

/** People expect Space to tick a box. */
const answerKeys =
  (press: () => void, role: Control['role']): ViewProps['onKeyDown'] =>
  (event) => {
    if (event.nativeEvent.key !== ' ') return role === 'radio' ? goToChoice(event) : undefined;
    event.preventDefault();
    return press();
  };
