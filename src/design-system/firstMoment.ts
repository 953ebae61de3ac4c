/** As long as a double press takes. */
const MOMENT = 300;

let began = 0;

/** What has just opened, or come back into sight, ignores presses: the second of a double press was meant for what went. */
export const beginMoment = () => {
  began = Date.now();
  // Drawing what has opened may take as long again.
  requestAnimationFrame(() => {
    began = Date.now();
  });
};

/** For the view that holds the whole app: it takes such a press before anything inside can. */
export const takesPress = () => Date.now() - began < MOMENT;
