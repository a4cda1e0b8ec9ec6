/*
 * Holds the app's colours, the touch margin of the dice and the themes of the lobby and the game
 * table. Values that are shared with other views come from `PALETTE`, so a change there reaches
 * each name that refers to it, while the literals have to be edited here. `COLORS` is built first,
 * and the themes then draw on both. All of it is evaluated from top to bottom while the module
 * loads, so a constant must stand above the objects that use it.
 */
import { PALETTE } from '@device/views/palette';

/**
 * Takes an opacity from 0 to 1. In the names of the whites and blacks, the digit stands for
 * tenths: `White6` is `white(0.6)`, which gives 'rgba(255, 255, 255, 0.6)'.
 */
const white = (opacity: number) => `rgba(255, 255, 255, ${opacity})`;
const black = (opacity: number) => `rgba(0,0,0,${opacity})`;

/**
 * Some names share a colour in a different notation: `purple6` with 57, 38, 86 equals `Purple2`,
 * '#392656', and `Green3` with 0, 154, 75 equals `Green1`, '#009A4B'. They are separate literals,
 * so a change to one doesn't reach the other. `purple5` and `Night100`, by contrast, both follow
 * `PALETTE.ink`. Capitals matter too: it is `Purple3`, but `purple4`.
 */
export const COLORS = {
  White: '#ffffff',
  White1: white(0.1),
  White2: white(0.2),
  White3: white(0.3),
  White5: white(0.5),
  White6: white(0.6),
  White7: white(0.7),
  White8: white(0.8),
  White9: white(0.9),
  OffWhite5: 'rgba(243, 243, 243, 0.5)',
  Purple: PALETTE.brand,
  Purple2: '#392656',
  Purple3: PALETTE.background,
  purple4: 'rgba(95, 37, 159, 1)',
  purple5: PALETTE.ink,
  purple6: 'rgba(57, 38, 86, 1)',
  purple7: PALETTE.line,
  purple8: PALETTE.sheet,
  Night10: '#F3F3F5',
  Night20: '#E7E8EB',
  Night40: '#8A96B1',
  Night60: PALETTE.inkQuiet,
  Night80: '#41465D',
  Night100: PALETTE.ink,
  Red1: 'rgba(253, 1, 1, 1)',
  Red2: 'rgba(209, 75, 84, 1)',
  Red3: PALETTE.warning,
  Yellow: '#E5B12B',
  Yellow2: PALETTE.gold,
  Yellow3: '#FFBA0C',
  Green1: '#009A4B',
  Green2: '#06FF7F',
  Green3: 'rgba(0, 154, 75, 1)',
  Green4: '#009E2B',
  Black: '#000000',
  Black2: black(0.2),
  Black3: black(0.3),
  Black5: black(0.5),
  Black6: black(0.6),
  Black7: black(0.7),
  Black8: black(0.8),
  Blue1: '#007BC2',
  Border: 'rgba(226,212,240,0.5)',
  Transparent: 'rgba(0, 0, 0, 0)',
} as const;

/** Colours of the pawns. The keys are the first letters of the pawns' ids. */
export const PAWN_COLORS = {
  y: '#FFB531',
  g: '#2BC32F',
  b: '#278EF4',
  r: '#EB0703',
} as const;

/**
 * Gradients for battles, from the lowest to the highest amounts. Each has its upper colour first.
 * Not used at the moment.
 */
export const GRAD_COLORS = [
  ['#39388a', '#4C4B95'],
  ['#586A31', '#6A7A48'],
  ['#793A3A', '#874E4E'],
  ['#196976', '#317984'],
] as const;

/**
 * Widens the touch area without moving the layout: a view 40 wide reacts across 80. React Native
 * doesn't extend the area beyond the parent's bounds.
 */
export const TOUCHABLE_HIT_SLOP_DICE = { left: 20, right: 20, top: 20, bottom: 20 } as const;

/**
 * A scale of 1 is the full size, and an opacity of 0 is invisible.
 */
export interface ModalAnimation {
  from: { opacity: number; scale: number };
  to: { opacity: number; scale: number };
}

/** Animations in which a dialog grows while it opens, or shrinks while it closes. Not used. */
export const MODAL_ANIMATION_IN = {
  from: { opacity: 0, scale: 0.9 },
  to: { opacity: 1, scale: 1 },
} as const;
/**
 * Mirrors `MODAL_ANIMATION_IN`: its `from` is the other's `to`. Change them together, or a dialog
 * would close to another size than it opened from.
 */
export const MODAL_ANIMATION_OUT = {
  from: { opacity: 1, scale: 1 },
  to: { opacity: 0, scale: 0.9 },
} as const;

/**
 * The same colour as `modal.bg` in the lobby theme and `bottomUpModal.bg` in the game table theme,
 * as they all read `PALETTE.sheet`.
 */
export const DEFAULT_THEME = { modalBackground: PALETTE.sheet } as const;

/**
 * One object that appears in three places: `lobby.text` and `gameTable.text` of the lobby theme,
 * and `text` of the game table theme. An edit here changes them all. To give one place its own
 * colour, spread this object there and override the key.
 */
const text = {
  primary: COLORS.White,
  desc: COLORS.White,
  secondary: 'rgba(255, 255, 255, 0.5)',
  play_button: COLORS.White,
  white: COLORS.White,
  success: '#ffffff',
} as const;

/**
 * Gradient shared by `battle_tile` and `default` under `cash_game`, so that both stay alike. `as
 * const` makes it a tuple of two colours instead of a list of unknown length.
 */
const dcCardTheme = ['rgba(133, 19, 186, 1)', PALETTE.line] as const;

/**
 * Pairs of colours are the stops of a gradient. Where both are equal, as in `linear_gradient` or
 * `free_button_grad`, the area has a single colour but the value keeps the shape of a gradient.
 * Hex colours with eight digits end in the opacity: in '#511C8B50', 0x50 is 80 of 255, about 31 %.
 * In `countdown_timer.extra_time`, the shadow is the progress colour at half opacity, since
 * '#FF6E41' is 255, 110, 65; change both together.
 */
export const DEFAULT_LOBBY_THEME = {
  modal: {
    bg: PALETTE.sheet,
    cancelSearchBg: PALETTE.background,
    borderStroke12: 'rgba(255, 255, 255, 0.12)',
  },
  lobby: {
    cash_game: {
      battle_tile: {
        dcCardTheme,
        freeBattleExpiredTheme: ['#2D0E50', '#511C8B50'],
        free: {},
        timed: {
          info: COLORS.Night80,
          tag: COLORS.Night100,
          battle_name: COLORS.White,
          reminder: COLORS.White,
          reminder_set: COLORS.Night80,
          starts_in: COLORS.Night80,
          ends_in: COLORS.Night80,
          starts_in_timer: COLORS.Night100,
        },
      },
      default: {
        dcCardTheme,
        addCashText: '#2C223C',
        addCashGradient: ['rgba(255, 236, 168, 1)', 'rgba(237, 209, 109, 1)'],
        addCashButtonGradient: ['#4EAA31', '#28760B'],
        label: COLORS.Night60,
        value: COLORS.Night100,
        button_value: COLORS.White,
        button_label: COLORS.White6,
        live_text: COLORS.White,
        live_bg: COLORS.Red2,
        ends_in_timer: COLORS.Red2,
        button_grad: [PALETTE.act, PALETTE.actDark],
        nudgeBlockGradient: ['rgba(55, 36, 84, 0.6)', 'rgba(36, 20, 60, 0.6)'],
        free_button_grad: [COLORS.Purple, COLORS.Purple],
        reminder_button: COLORS.Purple,
        bonus_view: '#F0F2F6',
        scheduled_starts_in: '#F5ECFF',
        scheduled_live: '#FFECEE',
        sort_button_selected: '#FFF',
        sort_button: '#43127D',
        sort_button_border: '#534B61',
        htpScrollButton: '#392656',
        htpScrollButtonBorder: PALETTE.line,
      },
      battle_detail: {
        starts_in: COLORS.White,
        ends_in: COLORS.White,
        starts_in_timer: COLORS.White,
      },
    },
    tournament: {
      battle_tile: {},
      default: {
        ends_in_timer: COLORS.Red2,
        value: COLORS.White,
        reg: COLORS.White5,
        label: 'rgba(255, 255, 255, 0.5)',
        closed: 'rgba(255, 97, 97, 1)',
        battle_date: 'rgba(229, 163, 255, 1)',
        won_text: COLORS.Night100,
      },
      bttle_detail: {
        withdraw_bg: COLORS.White,
        withdraw_text: COLORS.Night100,
      },
      guranteed_text: 'rgba(255, 255, 255, 0.30)',
    },
    linear_gradient: [PALETTE.background, PALETTE.background],
    lobby_gradient: [PALETTE.background, '#3A124F'],
    main_lobby_background: PALETTE.background,
    background: '#2C223C',
    selection_border: '#FFFFFF',
    battle_tag_gradient: ['#4C8EF1', '#5AB3F4'],
    lobby_background: '#3F4042',
    variant_selector_toggle: '#F9C921',
    buttons: {
      grad_green: [PALETTE.act, PALETTE.actDark],
      grad_purple: ['#511C8B', '#2D0E50'],
      grad_yellow: ['#FFEE58', '#F9C921'],
      grad_grey: ['#D6D9E1', 'rgba(231, 232, 235, 0)'],
      white: [COLORS.White, COLORS.White],
      black: ['rgba(0,0,0,0.16)', 'rgba(0,0,0,0.16)'],
      opaque: [COLORS.White1, COLORS.White1],
      transparent: ['transparent', 'transparent'],
    },
    text,
    tabs: { title: COLORS.White, desc: COLORS.White8 },
    match_making: {
      background: PALETTE.background,
      desc: COLORS.White5,
      title: COLORS.White,
      tips_title: PALETTE.link,
    },
  },
  gameTable: {
    background: PALETTE.background,
    text,
    popup: { background: '#111835', border_color: COLORS.White },
    secondary_popup: { background: 'rgba(0, 0, 0, 0.2)', text: COLORS.White, title: PALETTE.gold },
    tool_tip: { background: 'rgba(255, 255, 255, 0.9)', text: PALETTE.ink },
    game_timer: {
      background: COLORS.Black,
      text_color: COLORS.White,
      extra_time: '#FF6E41',
      red_timer: '#D7212E',
    },
    countdown_timer: {
      colors: {
        progress: ['rgba(0, 154, 75, 1)', '#FF3939'],
        shadow: ['rgba(0, 154, 75, 0.5)', 'rgba(215,33,46, 0.5)'],
      },
      default: '#00A32E',
      count_down: '#A20A00',
      extra_time: {
        progress: ['#FF6E41'],
        shadow: ['rgba(255, 110, 65, 0.5)'],
      },
    },
  },
  endGame: { background: PALETTE.background },
} as const;

/**
 * Colours of the game table, the result and most bottom sheets. The table's settings and timers use
 * `DEFAULT_LOBBY_THEME.gameTable`.
 */
export const DEFAULT_GAME_TABLE_THEME = {
  background: '#2F1A63',
  text,
  popup: { background: '#0B0B0B', border_color: COLORS.White },
  secondary_popup: { background: 'rgba(0, 0, 0, 0.2)', text: COLORS.White, title: PALETTE.gold },
  tool_tip: { background: 'rgba(255, 255, 255, 0.9)', text: PALETTE.ink },
  game_timer: { background: 'rgba(11, 8, 49, 0.32)', text_color: COLORS.White },
  endGameScreen: {
    selfRow: { textColor: PALETTE.ink, rowBackground: '#FEF6DB' },
    modalText: PALETTE.gold,
    otherRow: { textColor: '#FFFFFF', otherColor: 'rgba(255,255,255,0.5)' },
  },
  bottomUpModal: { bg: PALETTE.sheet },
} as const;
