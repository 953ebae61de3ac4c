/** The time that a double press takes. */
const MOMENT = 300;

let began = 0;

/**
 * A view that has just appeared ignores presses for a moment. The second press of a double press was meant for the view
 * before it.
 */
export const beginMoment = () => {
  began = Date.now();
  // Drawing the new view may take as long again, so the moment starts anew after that.
  requestAnimationFrame(() => {
    began = Date.now();
  });
};

/** Asked by the view that holds the whole app. That view takes such a press before any view inside can. */
export const takesPress = () => Date.now() - began < MOMENT;
