import { Platform, type ViewProps } from 'react-native';

import { goToChoice } from './choiceKeys';
import { TouchArea, type TouchAreaProps } from './TouchArea';

/**
 * A control that takes presses needs a name for screen readers. One that takes none only shows the state, in a row that
 * is the control itself.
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
