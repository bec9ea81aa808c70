/** The dialogs look as on the phone that the page plays. */
export default `
.page-dialog {
  position: fixed; inset: 0; width: 100%; height: 100%; max-width: none; max-height: none;
  box-sizing: border-box; margin: 0; border: 0; padding: 24px; background: transparent;
  font-family: system-ui, -apple-system, Roboto, sans-serif; color: #101014; outline: none;
  -webkit-tap-highlight-color: transparent;
}
.page-dialog[open] { display: flex; align-items: center; justify-content: center; animation: page-dialog-in 0.15s ease-out; }
.page-dialog::backdrop { background: rgba(0, 0, 0, 0.4); }
.page-dialog .panel { display: flex; flex-direction: column; max-height: 100%; overflow: hidden; }
.page-dialog .title, .page-dialog .message { margin: 0; white-space: pre-line; overflow-wrap: anywhere; }
.page-dialog .words { overflow-y: auto; }
.page-dialog .words:empty { display: none; }
.page-dialog button { border: 0; background: none; font: inherit; cursor: pointer; }
@keyframes page-dialog-in { from { opacity: 0; transform: scale(1.05); } }

.page-dialog.ios .panel { width: 270px; border-radius: 14px; background: #f8f8fa; text-align: center; }
.page-dialog.ios .words { padding: 19px 16px; }
.page-dialog.ios .title { font-size: 17px; line-height: 22px; font-weight: 600; }
.page-dialog.ios .message { font-size: 13px; line-height: 18px; }
.page-dialog.ios .title + .message { margin-top: 2px; }
.page-dialog.ios .buttons.pair { display: flex; }
.page-dialog.ios button { display: block; width: 100%; min-height: 44px; padding: 10px 8px; border-top: 0.5px solid rgba(60, 60, 67, 0.36); color: #0067d8; font-size: 17px; }
.page-dialog.ios .buttons.pair button + button { border-left: 0.5px solid rgba(60, 60, 67, 0.36); }
.page-dialog.ios button:active { background: rgba(60, 60, 67, 0.12); }
.page-dialog.ios button.cancel { font-weight: 600; }
.page-dialog.ios button.destructive { color: #d70015; }

.page-dialog.ios.sheet { align-items: flex-end; padding: 8px; animation-name: page-sheet-in; }
.page-dialog.ios.sheet .panel { width: 100%; background: none; border-radius: 0; }
.page-dialog.ios.sheet .words { padding: 14px 16px; border-radius: 14px 14px 0 0; background: #f8f8fa; color: #6c6c70; }
.page-dialog.ios.sheet .title { font-size: 13px; line-height: 18px; }
.page-dialog.ios.sheet .buttons { display: block; }
.page-dialog.ios.sheet button { min-height: 57px; border-left: 0 !important; background: #f8f8fa; font-size: 20px; }
.page-dialog.ios.sheet .words:empty + .buttons button:first-child { border-radius: 14px 14px 0 0; border-top: 0; }
.page-dialog.ios.sheet button:has(+ .cancel) { border-radius: 0 0 14px 14px; }
.page-dialog.ios.sheet button.cancel { margin-top: 8px; border-top: 0; border-radius: 14px; background: #fff; }
@keyframes page-sheet-in { from { transform: translateY(100%); } }

.page-dialog.menu::backdrop { background: rgba(0, 0, 0, 0.15); }
.page-dialog.ios.menu .panel { position: absolute; width: 220px; box-shadow: 0 8px 32px rgba(0, 0, 0, 0.2); }
.page-dialog.ios.menu .buttons { display: block; }
.page-dialog.ios.menu .buttons button { display: flex; align-items: center; justify-content: space-between; padding: 10px 16px; border-left: 0; color: #101014; outline: none; }
.page-dialog.ios.menu button:first-child { border-top: 0; }
.page-dialog.ios.menu button:focus-visible { background: rgba(60, 60, 67, 0.12); }
.page-dialog.menu .icon { width: 24px; height: 24px; }

.page-dialog.android .panel { width: min(312px, 100%); border-radius: 28px; background: #fff; box-shadow: 0 8px 24px rgba(0, 0, 0, 0.2); }
.page-dialog.android .words { padding: 24px 24px 0; }
.page-dialog.android .title { font-size: 22px; line-height: 28px; font-weight: 400; }
.page-dialog.android .message { font-size: 14px; line-height: 20px; color: #49454f; }
.page-dialog.android .title + .message { margin-top: 16px; }
.page-dialog.android .buttons { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 8px; padding: 24px; }
.page-dialog.android button { min-height: 40px; padding: 10px 12px; border-radius: 20px; color: #b51d5a; font-size: 14px; font-weight: 600; text-align: center; }
.page-dialog.android button:active { background: rgba(219, 40, 112, 0.12); }

.page-dialog.android.sheet .title { font-size: 18px; line-height: 24px; }
.page-dialog.android.sheet .buttons { display: block; padding: 12px 0; }
.page-dialog.android.sheet button { display: block; width: 100%; min-height: 48px; padding: 12px 24px; border-radius: 0; color: #101014; font-size: 16px; font-weight: 400; text-align: start; }
`;
