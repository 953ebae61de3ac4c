import type { SVGProps } from 'react';

/** The browser draws vectors itself. The phones' library would only make the first bundle larger. */
export const Svg = (props: SVGProps<SVGSVGElement>) => <svg aria-hidden style={UNSHRUNK} {...props} />;
export const Path = (props: SVGProps<SVGPathElement>) => <path {...props} />;

/** A long text beside an icon must not narrow it. */
const UNSHRUNK = { flexShrink: 0 };
