import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ComponentRef, type ContextType, type ReactNode, type RefObject, use, useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform, Text, type TextProps, View, type ViewProps } from 'react-native';

import { readTexts } from './readTexts';
import { spellOut } from './spellOut';

/**
 * Browsers say what changes in an "alert" or a "status", and read elements that have a name. Phones do neither by
 * themselves, so all views and texts of the app use these components.
 */
export const SpokenView = (props: ViewProps) =>
  isLive(props) ? (
    <LiveView {...props} />
  ) : (
    <View accessible={isNamedPicture(props) || undefined} {...props} {...(isReadTwice(props) && NAMELESS)} />
  );

/** TalkBack would stop at the name of a group of choices. That name only repeats the question above it. */
const isReadTwice = ({ role }: Spoken) => Platform.OS === 'android' && role === 'radiogroup';
const NAMELESS = { 'aria-label': undefined };

export const SpokenText = (props: TextProps) => {
  const hidden = { 'aria-hidden': isBlank(props.children) || undefined };
  if (isLive(props)) return <LiveText {...hidden} {...props} />;
  const said = { ...hidden, 'aria-label': spellOut(props.children) };
  return props.role === 'heading' ? <Heading {...said} {...props} /> : <Text {...said} {...props} />;
};

/** Such a text only keeps some room free. Screen readers would still stop there. */
const isBlank = (words: ReactNode) => words !== 0 && !String(words || '').trim();

/** Android can say by itself what changes, but hardly ever what appears. So the app says both. */
const LiveView = (props: ViewProps) => <View {...props} aria-live={undefined} ref={useAnnounced(props)} />;

const LiveText = (props: TextProps) => (
  <Text aria-hidden={isBlank(props.children) || undefined} {...props} ref={useAnnounced(props)} />
);

/** The heading that names each open page, by the page's key. */
const names = new Map<string, RefObject<unknown>>();

/**
 * A page says its name when it opens, and when the person comes back to it. As in browsers, that is its first heading,
 * unless another one is marked as the name.
 */
const Heading = (props: TextProps) => {
  const view = useRef<ComponentRef<typeof Text>>(null);
  const screen = use(NavigationContext);
  const key = use(NavigationRouteContext)?.key;
  const isMarked = 'dataSet' in props;

  useEffect(() => {
    if (!screen || !key || (names.has(key) && !isMarked)) return undefined;
    names.set(key, view);
    const tell = () =>
      announce({ text: readTexts(view.current!), view, screen, isWanted: () => names.get(key) === view });
    tell();
    const stop = screen.addListener('focus', tell);
    return () => {
      stop();
      if (names.get(key) === view) names.delete(key);
    };
  }, [screen, key, isMarked]);
  return <Text {...props} ref={view} />;
};

type Spoken = Pick<ViewProps, 'role' | 'aria-live' | 'aria-label' | 'aria-hidden'>;

const isNews = ({ role }: Spoken) => role === 'alert' || role === 'status';

const isLive = (props: Spoken) => isNews(props) || Boolean(props['aria-live']);

const isNamedPicture = ({ role, 'aria-label': label }: Spoken) =>
  Boolean(label) && (role === 'img' || role === 'progressbar');

/** Says the text of a view each time it changes. Without a role, the first text isn't said. */
const useAnnounced = (props: Spoken) => {
  const view = useRef<ComponentRef<typeof View>>(null);
  const last = useRef(isNews(props) ? '' : undefined);
  const screen = use(NavigationContext);

  // Any new drawing of the view may have changed its texts.
  useEffect(() => {
    const text = props['aria-hidden'] ? '' : readTexts(view.current!) || props['aria-label'] || '';
    const isNew = last.current !== undefined && last.current !== text;
    last.current = text;
    if (isNew) announce({ text, view, screen });
  });
  return view;
};

type News = {
  text: string;
  view: RefObject<unknown>;
  screen: ContextType<typeof NavigationContext>;
  isWanted?: () => boolean;
};

let waiting: News[] = [];

/**
 * Texts that come at the same time are said together, because each would cut off the one before. Repeated texts are left
 * out. So are texts that are gone by then or lie under another page.
 */
const announce = (piece: News) => {
  if (!piece.text) return;
  waiting.push(piece);
  if (waiting.length > 1) return;
  setTimeout(() => {
    const seen = waiting.filter(
      ({ view, screen, isWanted }) => view.current && screen?.isFocused() !== false && isWanted?.() !== false,
    );
    const texts = [...new Set(seen.map(({ text }) => spellOut(text) ?? text))];
    waiting = [];
    const news = texts.filter((one) => !texts.some((other) => other !== one && other.includes(one)));
    // With `queue`, the phone first finishes saying what was pressed.
    if (news.length) AccessibilityInfo.announceForAccessibilityWithOptions(news.join('\n'), { queue: true });
  }, MOMENT);
};

/** A page needs no longer than this to slide in. Phones forget texts that they get before that. */
const MOMENT = 600;
