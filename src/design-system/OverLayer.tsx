import type { ComponentType } from 'react';

let Messages: ComponentType | undefined;

/** Without this, short messages would lie behind a sheet or dialog, where nobody sees or hears them. */
export const standOverLayers = (component: ComponentType) => {
  Messages = component;
};

/** Shown above everything else in a layer. */
export const OverLayer = () => (Messages ? <Messages /> : null);
