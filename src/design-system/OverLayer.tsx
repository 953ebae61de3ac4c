import type { ComponentType } from 'react';

let Messages: ComponentType | undefined;

/** Short messages would else lie behind a sheet or dialog, where nobody reads or hears them. */
export const standOverLayers = (component: ComponentType) => {
  Messages = component;
};

/** What stands above all else in a layer. */
export const OverLayer = () => (Messages ? <Messages /> : null);
