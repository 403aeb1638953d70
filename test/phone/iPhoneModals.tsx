import { act } from '@testing-library/react-native';
import { Component, createContext, createElement, type PropsWithChildren } from 'react';
import type { ModalProps } from 'react-native';

// An iPhone's side of the toolkit's modal, as RCTModalHostViewComponentView.mm and UIKit have it.

/** A view controller, which is on the screen for as long as another one presents it. */
interface Controller {
  presents?: Controller;
  presentedBy?: Controller;
  isMoving?: boolean;
  /** Its view still has the modal's content. Without, it is unseen and takes every touch. */
  hasContent?: boolean;
}

const appWindow: Controller = {};
const TRANSITION = 400;

type Meanwhile = 'waits' | 'is lost';

let meanwhile: Meanwhile = 'is lost';
let transitions: { endsAt: number; end: () => void }[] = [];
const afterTransition: (() => void)[] = [];

const presentedFrom = ({ presents }: Controller): Controller[] =>
  presents ? [presents, ...presentedFrom(presents)] : [];

function move(controller: Controller, { animationType }: ModalProps, end: () => void) {
  controller.isMoving = true;
  const endsAt = Date.now() + (animationType === 'none' ? 0 : TRANSITION);
  transitions.push({
    endsAt,
    end() {
      controller.isMoving = false;
      end();
      afterTransition.splice(0).forEach(run => run());
    },
  });
}

/** To be called within `act`, since the app hears of it. */
export function endTransitions() {
  const over = transitions.filter(({ endsAt }) => endsAt <= Date.now());
  transitions = transitions.filter(transition => !over.includes(transition));
  over.forEach(({ end }) => end());
}

/** With Jest's clock. In steps, since the app draws only between them. */
export function passTime(milliseconds: number) {
  for (let passed = 0; passed < milliseconds; passed += 100)
    act(() => {
      jest.advanceTimersByTime(100);
      endTransitions();
    });
}

/** Refuses where the presenter has one already. The app never hears of that. */
function present(presenter: Controller, controller: Controller, props: ModalProps, end: () => void) {
  if (presenter.presents) return false;
  presenter.presents = controller;
  controller.presentedBy = presenter;
  move(controller, props, end);
  return true;
}

/** One that presents another takes back only that, with all above it, and stays itself. */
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

/** Pages that aren't in front are taken out of the window. */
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
      this.setState({ isSeen: present(presenter, controller, props, () => this.props.onShow?.(Object({}))) });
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
  /** Begins with an empty screen. What becomes of a dismissal during another transition is documented nowhere. */
  start(answer: Meanwhile) {
    appWindow.presents = undefined;
    transitions = [];
    meanwhile = answer;
  },
  /** How many are on the screen, and how many of them nothing can take away any more. */
  count: () => presentedFrom(appWindow).length,
  strays: () => presentedFrom(appWindow).filter(({ hasContent, isMoving }) => !hasContent && !isMoving).length,
  /** A page of the system or of a vendor. Gives what closes it. */
  presentForeignPage() {
    const page: Controller = { hasContent: true };
    present([appWindow, ...presentedFrom(appWindow)].at(-1) ?? appWindow, page, { animationType: 'none' }, () => {});
    return () => dismiss(page, { animationType: 'slide' }, () => {});
  },
};
