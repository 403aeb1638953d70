import { act } from '@testing-library/react-native';
import { Component, createContext, createElement, type PropsWithChildren } from 'react';
import type { ModalProps } from 'react-native';

// Imitates how RCTModalHostViewComponentView.mm and UIKit show the modals of React Native on an iPhone.

/** A view controller. It is on the screen while another controller presents it. */
interface Controller {
  presents?: Controller;
  presentedBy?: Controller;
  isMoving?: boolean;
  /** Whether its view still shows the modal's content. Without content it is invisible, but takes every touch. */
  hasContent?: boolean;
}

const appWindow: Controller = {};
const TRANSITION = 400;
let delay = 0;

type Meanwhile = 'waits' | 'is lost';

let meanwhile: Meanwhile = 'is lost';
let transitions: { endsAt: number; end: () => void }[] = [];
const afterTransition: (() => void)[] = [];

const presentedFrom = ({ presents }: Controller): Controller[] =>
  presents ? [presents, ...presentedFrom(presents)] : [];

function move(controller: Controller, { animationType }: ModalProps, end: () => void) {
  controller.isMoving = true;
  const endsAt = Date.now() + delay + (animationType === 'none' ? 0 : TRANSITION);
  transitions.push({
    endsAt,
    end() {
      controller.isMoving = false;
      end();
      afterTransition.splice(0).forEach(run => run());
    },
  });
}

/** Ends the transitions whose time is over. Call it within `act`, since the app is told of them. */
export function endTransitions() {
  const over = transitions.filter(({ endsAt }) => endsAt <= Date.now());
  transitions = transitions.filter(transition => !over.includes(transition));
  over.forEach(({ end }) => end());
}

/** Moves Jest's clock on, in steps because the app draws only between them. */
export function passTime(milliseconds: number) {
  for (let passed = 0; passed < milliseconds; passed += 100)
    act(() => {
      jest.advanceTimersByTime(100);
      endTransitions();
    });
}

/** Presents a controller, unless its presenter already presents one. The app isn't told of the refusal. */
function present(presenter: Controller, controller: Controller, props: ModalProps, end: () => void) {
  if (presenter.presents) return false;
  presenter.presents = controller;
  controller.presentedBy = presenter;
  move(controller, props, end);
  return true;
}

/**
 * Dismisses a controller. If it presents another one, only that one goes, with all above it, and the controller itself
 * stays.
 */
function dismiss(controller: Controller, props: ModalProps, end: () => void) {
  const leaving = controller.presents ?? controller;
  const presenter = leaving.presentedBy;
  if (!presenter) return;
  if (presentedFrom(appWindow).some(({ isMoving }) => isMoving)) {
    if (meanwhile === 'waits') afterTransition.push(() => dismiss(controller, props, end));
    return;
  }
  move(leaving, props, () => {
    presenter.presents = undefined;
    leaving.presentedBy = undefined;
    end();
  });
}

interface Fiber {
  return: Fiber | null;
  memoizedProps?: { activityState?: number } | null;
}

/** Whether a view is in the window. Pages behind the front page aren't. */
const isInWindow = (fiber: Fiber | null): boolean =>
  !fiber || (fiber.memoizedProps?.activityState !== 0 && isInWindow(fiber.return));

const Presenter = createContext(appWindow);

export class ModalHostView extends Component<PropsWithChildren<ModalProps>> {
  static override contextType = Presenter;
  override state = { isSeen: false };
  controller: Controller = {};
  isPresented = false;

  override componentDidMount = () => this.update();
  override componentDidUpdate = () => this.update();
  override componentWillUnmount = () => this.update(true);

  update(isRemoved = false) {
    const { props, controller } = this;
    const presenter: Controller = Object(this.context);
    if (!this.isPresented && props.visible && !isRemoved && isInWindow(Object(this)._reactInternals)) {
      this.isPresented = true;
      controller.hasContent = true;
      const isSeen = present(presenter, controller, props, () => this.props.onShow?.(Object({})));
      this.setState({ isSeen });
      // UIKit gives a controller's view its size when it accepts the controller, before the transition.
      if (isSeen) this.props.onOrientationChange?.(Object({}));
    } else if (this.isPresented && (!props.visible || isRemoved)) {
      this.isPresented = false;
      controller.hasContent = false;
      dismiss(controller, props, () => isRemoved || this.props.onDismiss?.());
    }
  }

  override render() {
    const host = { ...this.props, 'aria-hidden': !this.state.isSeen };
    return <Presenter value={this.controller}>{createElement('ModalHostView', host, this.props.children)}</Presenter>;
  }
}

export const iPhoneModals = {
  /**
   * Starts with an empty screen. `answer` says what happens to a dismissal during another transition, which no document
   * says. A busy phone begins each transition only after `busyFor` milliseconds.
   */
  start(answer: Meanwhile, busyFor = 0) {
    appWindow.presents = undefined;
    transitions = [];
    meanwhile = answer;
    delay = busyFor;
  },
  /**
   * The number of controllers on the screen. `strays` counts those without content, which nothing can dismiss any more.
   */
  count: () => presentedFrom(appWindow).length,
  strays: () => presentedFrom(appWindow).filter(({ hasContent, isMoving }) => !hasContent && !isMoving).length,
  /** Presents a page of the system or of a vendor, and returns the function that closes it. */
  presentForeignPage() {
    const page: Controller = { hasContent: true };
    present([appWindow, ...presentedFrom(appWindow)].at(-1) ?? appWindow, page, { animationType: 'none' }, () => {});
    return () => dismiss(page, { animationType: 'slide' }, () => {});
  },
};
