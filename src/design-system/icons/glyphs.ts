/*
 * Maps icon names to drawings, most of them taken from Lucide. Each drawing is imported by its own
 * path, so the bundle gets only the icons listed here. The icons of the first download are spread
 * in first, which makes this a complete table, and an entry further down with the same name would
 * replace theirs; `bin` is in both, with the same drawing. Several names often share one drawing.
 * Names are exact keys, including capitals, hyphens and underscores, as in `Money-penny` and
 * `message_bubble2`. A static import of this module from startup code would add all the drawings
 * to the first download.
 */
import AlarmClock from 'lucide/dist/esm/icons/alarm-clock.mjs';
import Archive from 'lucide/dist/esm/icons/archive.mjs';
import ArrowLeftRight from 'lucide/dist/esm/icons/arrow-left-right.mjs';
import ArrowRight from 'lucide/dist/esm/icons/arrow-right.mjs';
import ArrowRightLeft from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import Baby from 'lucide/dist/esm/icons/baby.mjs';
import BadgeExclamationPoint from 'lucide/dist/esm/icons/badge-exclamation-point.mjs';
import BadgePercent from 'lucide/dist/esm/icons/badge-percent.mjs';
import Banknote from 'lucide/dist/esm/icons/banknote.mjs';
import BanknoteArrowDown from 'lucide/dist/esm/icons/banknote-arrow-down.mjs';
import BanknoteArrowUp from 'lucide/dist/esm/icons/banknote-arrow-up.mjs';
import Bell from 'lucide/dist/esm/icons/bell.mjs';
import BringToFront from 'lucide/dist/esm/icons/bring-to-front.mjs';
import Building from 'lucide/dist/esm/icons/building.mjs';
import Calendar from 'lucide/dist/esm/icons/calendar.mjs';
import CalendarClock from 'lucide/dist/esm/icons/calendar-clock.mjs';
import CalendarSync from 'lucide/dist/esm/icons/calendar-sync.mjs';
import Camera from 'lucide/dist/esm/icons/camera.mjs';
import Car from 'lucide/dist/esm/icons/car.mjs';
import ChartColumn from 'lucide/dist/esm/icons/chart-column.mjs';
import ChartLine from 'lucide/dist/esm/icons/chart-line.mjs';
import ChartPie from 'lucide/dist/esm/icons/chart-pie.mjs';
import Check from 'lucide/dist/esm/icons/check.mjs';
import CheckCheck from 'lucide/dist/esm/icons/check-check.mjs';
import ChevronDown from 'lucide/dist/esm/icons/chevron-down.mjs';
import ChevronLeft from 'lucide/dist/esm/icons/chevron-left.mjs';
import ChevronUp from 'lucide/dist/esm/icons/chevron-up.mjs';
import Circle from 'lucide/dist/esm/icons/circle.mjs';
import CircleCheck from 'lucide/dist/esm/icons/circle-check.mjs';
import CircleDollarSign from 'lucide/dist/esm/icons/circle-dollar-sign.mjs';
import CircleDot from 'lucide/dist/esm/icons/circle-dot.mjs';
import CirclePlus from 'lucide/dist/esm/icons/circle-plus.mjs';
import CircleSmall from 'lucide/dist/esm/icons/circle-small.mjs';
import CircleX from 'lucide/dist/esm/icons/circle-x.mjs';
import Clock from 'lucide/dist/esm/icons/clock.mjs';
import ClockArrowRight from 'lucide/dist/esm/icons/clock-arrow-right.mjs';
import CloudDownload from 'lucide/dist/esm/icons/cloud-download.mjs';
import Coins from 'lucide/dist/esm/icons/coins.mjs';
import Copy from 'lucide/dist/esm/icons/copy.mjs';
import CreditCard from 'lucide/dist/esm/icons/credit-card.mjs';
import CreditCardPlus from 'lucide/dist/esm/icons/credit-card-plus.mjs';
import CreditCardX from 'lucide/dist/esm/icons/credit-card-x.mjs';
import Download from 'lucide/dist/esm/icons/download.mjs';
import Ellipsis from 'lucide/dist/esm/icons/ellipsis.mjs';
import EllipsisVertical from 'lucide/dist/esm/icons/ellipsis-vertical.mjs';
import Eye from 'lucide/dist/esm/icons/eye.mjs';
import EyeOff from 'lucide/dist/esm/icons/eye-off.mjs';
import FaceSlightlySmiling from 'lucide/dist/esm/icons/face-slightly-smiling.mjs';
import FileCheck from 'lucide/dist/esm/icons/file-check.mjs';
import FilePen from 'lucide/dist/esm/icons/file-pen.mjs';
import FilePlus from 'lucide/dist/esm/icons/file-plus.mjs';
import FileText from 'lucide/dist/esm/icons/file-text.mjs';
import Files from 'lucide/dist/esm/icons/files.mjs';
import Flag from 'lucide/dist/esm/icons/flag.mjs';
import Flashlight from 'lucide/dist/esm/icons/flashlight.mjs';
import FlaskConical from 'lucide/dist/esm/icons/flask-conical.mjs';
import Folder from 'lucide/dist/esm/icons/folder.mjs';
import Gift from 'lucide/dist/esm/icons/gift.mjs';
import Glasses from 'lucide/dist/esm/icons/glasses.mjs';
import Globe from 'lucide/dist/esm/icons/globe.mjs';
import GraduationCap from 'lucide/dist/esm/icons/graduation-cap.mjs';
import HandCoins from 'lucide/dist/esm/icons/hand-coins.mjs';
import Headset from 'lucide/dist/esm/icons/headset.mjs';
import Heart from 'lucide/dist/esm/icons/heart.mjs';
import HeartPulse from 'lucide/dist/esm/icons/heart-pulse.mjs';
import House from 'lucide/dist/esm/icons/house.mjs';
import IdCard from 'lucide/dist/esm/icons/id-card.mjs';
import Image from 'lucide/dist/esm/icons/image.mjs';
import Images from 'lucide/dist/esm/icons/images.mjs';
import Info from 'lucide/dist/esm/icons/info.mjs';
import Joystick from 'lucide/dist/esm/icons/joystick.mjs';
import KeyRound from 'lucide/dist/esm/icons/key-round.mjs';
import Keyboard from 'lucide/dist/esm/icons/keyboard.mjs';
import Landmark from 'lucide/dist/esm/icons/landmark.mjs';
import Laptop from 'lucide/dist/esm/icons/laptop.mjs';
import LayoutGrid from 'lucide/dist/esm/icons/layout-grid.mjs';
import Lightbulb from 'lucide/dist/esm/icons/lightbulb.mjs';
import Link from 'lucide/dist/esm/icons/link.mjs';
import ListFilter from 'lucide/dist/esm/icons/list-filter.mjs';
import Lock from 'lucide/dist/esm/icons/lock.mjs';
import LockKeyhole from 'lucide/dist/esm/icons/lock-keyhole.mjs';
import LockKeyholeOpen from 'lucide/dist/esm/icons/lock-keyhole-open.mjs';
import LockOpen from 'lucide/dist/esm/icons/lock-open.mjs';
import LogOut from 'lucide/dist/esm/icons/log-out.mjs';
import Luggage from 'lucide/dist/esm/icons/luggage.mjs';
import Mail from 'lucide/dist/esm/icons/mail.mjs';
import MapPin from 'lucide/dist/esm/icons/map-pin.mjs';
import Maximize2 from 'lucide/dist/esm/icons/maximize-2.mjs';
import Menu from 'lucide/dist/esm/icons/menu.mjs';
import MessageCircle from 'lucide/dist/esm/icons/message-circle.mjs';
import MessageCircleMore from 'lucide/dist/esm/icons/message-circle-more.mjs';
import Mic from 'lucide/dist/esm/icons/mic.mjs';
import Minus from 'lucide/dist/esm/icons/minus.mjs';
import MirrorRound from 'lucide/dist/esm/icons/mirror-round.mjs';
import Monitor from 'lucide/dist/esm/icons/monitor.mjs';
import Moon from 'lucide/dist/esm/icons/moon.mjs';
import Newspaper from 'lucide/dist/esm/icons/newspaper.mjs';
import Nfc from 'lucide/dist/esm/icons/nfc.mjs';
import Package from 'lucide/dist/esm/icons/package.mjs';
import PackageCheck from 'lucide/dist/esm/icons/package-check.mjs';
import Paperclip from 'lucide/dist/esm/icons/paperclip.mjs';
import PawPrint from 'lucide/dist/esm/icons/paw-print.mjs';
import Pencil from 'lucide/dist/esm/icons/pencil.mjs';
import Phone from 'lucide/dist/esm/icons/phone.mjs';
import Plane from 'lucide/dist/esm/icons/plane.mjs';
import Plus from 'lucide/dist/esm/icons/plus.mjs';
import Pointer from 'lucide/dist/esm/icons/pointer.mjs';
import Printer from 'lucide/dist/esm/icons/printer.mjs';
import Receipt from 'lucide/dist/esm/icons/receipt.mjs';
import ReceiptText from 'lucide/dist/esm/icons/receipt-text.mjs';
import RefreshCw from 'lucide/dist/esm/icons/refresh-cw.mjs';
import Repeat from 'lucide/dist/esm/icons/repeat.mjs';
import Reply from 'lucide/dist/esm/icons/reply.mjs';
import ScanFace from 'lucide/dist/esm/icons/scan-face.mjs';
import ScanQrCode from 'lucide/dist/esm/icons/scan-qr-code.mjs';
import Search from 'lucide/dist/esm/icons/search.mjs';
import Send from 'lucide/dist/esm/icons/send.mjs';
import Settings from 'lucide/dist/esm/icons/settings.mjs';
import Share2 from 'lucide/dist/esm/icons/share-2.mjs';
import Shirt from 'lucide/dist/esm/icons/shirt.mjs';
import ShoppingCart from 'lucide/dist/esm/icons/shopping-cart.mjs';
import SlidersHorizontal from 'lucide/dist/esm/icons/sliders-horizontal.mjs';
import Smartphone from 'lucide/dist/esm/icons/smartphone.mjs';
import Sprout from 'lucide/dist/esm/icons/sprout.mjs';
import SquarePercent from 'lucide/dist/esm/icons/square-percent.mjs';
import Star from 'lucide/dist/esm/icons/star.mjs';
import Store from 'lucide/dist/esm/icons/store.mjs';
import SunDim from 'lucide/dist/esm/icons/sun-dim.mjs';
import Tablet from 'lucide/dist/esm/icons/tablet.mjs';
import TextAlignStart from 'lucide/dist/esm/icons/text-align-start.mjs';
import ThumbsDown from 'lucide/dist/esm/icons/thumbs-down.mjs';
import ThumbsUp from 'lucide/dist/esm/icons/thumbs-up.mjs';
import Ticket from 'lucide/dist/esm/icons/ticket.mjs';
import Trash from 'lucide/dist/esm/icons/trash.mjs';
import TrendingUp from 'lucide/dist/esm/icons/trending-up.mjs';
import Undo2 from 'lucide/dist/esm/icons/undo-2.mjs';
import Upload from 'lucide/dist/esm/icons/upload.mjs';
import User from 'lucide/dist/esm/icons/user.mjs';
import UserCheck from 'lucide/dist/esm/icons/user-check.mjs';
import UserKey from 'lucide/dist/esm/icons/user-key.mjs';
import UserLock from 'lucide/dist/esm/icons/user-lock.mjs';
import Users from 'lucide/dist/esm/icons/users.mjs';
import Utensils from 'lucide/dist/esm/icons/utensils.mjs';
import Wallet from 'lucide/dist/esm/icons/wallet.mjs';
import Watch from 'lucide/dist/esm/icons/watch.mjs';
import Wrench from 'lucide/dist/esm/icons/wrench.mjs';
import ZoomIn from 'lucide/dist/esm/icons/zoom-in.mjs';
import ZoomOut from 'lucide/dist/esm/icons/zoom-out.mjs';
import { firstGlyphs } from './first-glyphs';
import type { GlyphNode } from './glyph-node';
import { filled, pix } from './own-glyphs';

/** All icons, by the names that screens and servers use. Loaded when the first other icon is shown. */
export const glyphs: Record<string, GlyphNode> = {
  ...firstGlyphs,
  'fin-pix': pix,
  'pix-outline': pix,
  'star-full': filled(Star),
  'vote-star': filled(Star),
  'heart-full': filled(Heart),

  // Interface.
  'ui-append': Plus,
  'ui-subtract': Minus,
  'ui-bullet': CircleSmall,
  'ui-folder': Folder,
  'ui-filter': ListFilter,
  'ui-more-vert': EllipsisVertical,
  'ui-more-horiz': Ellipsis,
  'ui-radiobutton-off': Circle,
  'ui-radiobutton-on': CircleDot,
  'ui-selected': Check,
  'ui-chevron-small-up': ChevronUp,
  'ui-chevron-small-left': ChevronLeft,
  'ui-chevron-large-left': ChevronLeft,
  'ui-search': Search,
  'ui-tips': Lightbulb,
  'ui-edit': Pencil,
  'ui-cart': ShoppingCart,
  'ui-delete': Trash,
  'ui-calendar': Calendar,
  'ui-clock': Clock,
  'ui-home': House,
  'ui-user': User,
  'ui-fave': Heart,
  'ui-like': ThumbsUp,
  'ui-dislike': ThumbsDown,
  'ui-rating': Star,
  'ui-share': Share2,
  'ui-copy': Copy,
  'ui-download': Download,
  'ui-upload': Upload,
  'ui-camera': Camera,
  'ui-lock': Lock,
  'ui-unlock': LockOpen,
  contactless: Nfc,
  'ui-settings': Settings,
  'ui-notification': Bell,
  'ui-location': MapPin,
  'ui-phone': Phone,
  'ui-mail': Mail,
  'ui-chat': MessageCircle,
  'ui-link': Link,
  'ui-menu': Menu,
  'ui-update': RefreshCw,
  'ui-maintenance': Wrench,
  'ui-register': FilePen,
  'ui-register-cover': FileText,
  'ui-number-code': Keyboard,
  'ui-mobile': Smartphone,
  'ui-tablet': Tablet,
  'ui-desktop': Monitor,
  'ui-laptop': Laptop,
  'ui-smart-watch': Watch,
  'ui-joystick': Joystick,
  'ui-polo-shirt': Shirt,
  'ui-no-glasses': Glasses,
  'ui-eclipse': SunDim,
  'ui-pet': PawPrint,
  'ui-baby': Baby,
  'ui-beauty-mirror': MirrorRound,
  'seguros-home': House,
  'seguros-aircraft': Plane,

  // Financial categories.
  'cf-food': Utensils,
  'cf-home': House,
  'cf-transportation': Car,
  'cf-health': HeartPulse,
  'cf-education': GraduationCap,
  'cf-entertainment': Ticket,
  'cf-personal': User,
  'cf-tax': Landmark,
  'cf-others': Ellipsis,

  // Products.
  'fin-customize': SlidersHorizontal,
  'fin-services': LayoutGrid,
  'fin-benefits': Gift,
  'fin-advantages': BadgePercent,
  'fin-bank-account': Wallet,
  'fin-kov-store': Store,

  // Other companies' platforms, and the bank's own.
  'plt-whatsapp': MessageCircleMore,
  'plt-dotz': CircleDot,
  'whatsapp-line': MessageCircleMore,
  'rel-kov-pontara': Coins,
  'rel-call-center': Headset,
  'rel-attendance-number': Ticket,

  // Names of the classic kit. A number or "solid" at the end of a name means a variant of the same icon.
  add: Plus,
  'add-circle': CirclePlus,
  'alarm-clock': AlarmClock,
  archive: Archive,
  'arq-pdf': FileText,
  'arrow-forward': ArrowRight,
  bank: Landmark,
  'bank-note': Banknote,
  'banking-bill-paid': ReceiptText,
  'banking-bill-receive': Receipt,
  'banking-money-receive': BanknoteArrowDown,
  'banking-money-receive-2': BanknoteArrowDown,
  'banking-money-send': BanknoteArrowUp,
  'banking-spendings': ChartPie,
  'banking-transfer-reccuring': Repeat,
  'beaker-science': FlaskConical,
  'box-handle': Package,
  flag: Flag,
  'touch-gesture': Pointer,
  'box-refresh': PackageCheck,
  building: Building,
  'business-graph-bar': ChartColumn,
  'business-graph-line': ChartLine,
  calendar: Calendar,
  'calendar-dollar': CalendarClock,
  'calendar-empty': Calendar,
  'calendar-sync': CalendarSync,
  camera: Camera,
  'camera-flashlight': Flashlight,
  'camera-gallery': Images,
  bin: Trash,
  car: Car,
  'chat-bubble': MessageCircle,
  check: Check,
  'check-circle': CircleCheck,
  'check-circle-closed': CircleCheck,
  'check-custom': Check,
  'check-double': CheckCheck,
  'chevron-down': ChevronDown,
  'chevron-up': ChevronUp,
  clock: Clock,
  'clock-2': Clock,
  'clock-later': ClockArrowRight,
  'cloud-download-mobile': CloudDownload,
  'close-solid': CircleX,
  coins: Coins,
  'computer-screen': Monitor,
  'content-newspaper': Newspaper,
  'credit-card': CreditCard,
  'credit-card-add': CreditCardPlus,
  'credit-card-close': CreditCardX,
  // The bank draws it next to what copies a code.
  crop: Copy,
  'data-download': Download,
  'data-transfer': ArrowLeftRight,
  'dollar-circle': CircleDollarSign,
  'dollar-rising': TrendingUp,
  'email-envelope': Mail,
  expand: Maximize2,
  'file-check': FileCheck,
  'file-document': FileText,
  'file-dollar': ReceiptText,
  'file-new': FilePlus,
  'file-office-pdf': FileText,
  files: Files,
  gear: Settings,
  'happy-sweat-face': FaceSlightlySmiling,
  home: House,
  'hotel-luggage': Luggage,
  'ic-print': Printer,
  'icon-info-light3x': Info,
  'image-page': Image,
  'interface-share-star': Share2,
  'item-receive-details': Receipt,
  key: KeyRound,
  'kitchen-fork-knife': Utensils,
  'kov-international': Globe,
  'kov-location': MapPin,
  'leisure-ticket': Ticket,
  'liberacao-arquivos': Files,
  lightbulb: Lightbulb,
  lock: Lock,
  agro: Sprout,
  'lock-2': LockOpen,
  'locked-device': LockKeyhole,
  'unlocked-device': LockKeyholeOpen,
  logout: LogOut,
  message_bubble: MessageCircle,
  message_bubble2: MessageCircle,
  'mf-tarifas-e-impostos': Landmark,
  'tv-tarifas-e-impostos': Landmark,
  'tv-investimentos': TrendingUp,
  'tv-outros': Ellipsis,
  microphone: Mic,
  'mobile-phone': Smartphone,
  'mobile-phone-1': Smartphone,
  'mobile-phone-close': Smartphone,
  'Money-penny': HandCoins,
  'money-atm': Banknote,
  'money-note': Banknote,
  'money-note-coin': HandCoins,
  moon: Moon,
  'move-to-front': BringToFront,
  'navigation-show-more-horizontal': Ellipsis,
  'navigation-show-more-vertical': EllipsisVertical,
  'pagar-receber': ArrowRightLeft,
  'painting-custom': Image,
  paperclip: Paperclip,
  paperplane: Send,
  'paragraph-normal': TextAlignStart,
  'password-opened-eye': Eye,
  'password-closed-eye': EyeOff,
  'payment-attention': BadgeExclamationPoint,
  'pencil-write': Pencil,
  'percent-box': SquarePercent,
  'photo-gallery': Image,
  'qr-code-reader': ScanQrCode,
  reply: Reply,
  'rewards-gift': Gift,
  'seguranca-facial-biometric': ScanFace,
  'seguranca-user-profile': UserLock,
  search: Search,
  share: Share2,
  'smart-watch-square': Watch,
  'solid-user': User,
  star: Star,
  synchronize: RefreshCw,
  'synchronize-lock': LockKeyhole,
  'telephone-circle': Phone,
  'transacao-pendente': Clock,
  'travel-globe': Globe,
  'user-chat': MessageCircle,
  'user-chat-1': MessageCircle,
  'user-check': UserCheck,
  undo: Undo2,
  'user-information': IdCard,
  'user-key': UserKey,
  users: Users,
  wallet: Wallet,
  'zoom-in': ZoomIn,
  'zoom-out': ZoomOut,
};

/**
 * The names, not the drawings: aliases such as `ui-trash`-like variants each count, so `bin` and
 * `ui-delete` are two entries with one picture. A name that is also in `firstGlyphs` appears once,
 * at its place there, since the names of that table come first and the others follow in the order
 * written above. The list is built once, when the module loads, and its type is `string[]`, so the
 * compiler doesn't notice a misspelled name. Importing it brings in the whole table.
 */
export const iconTypes = Object.keys(glyphs);
