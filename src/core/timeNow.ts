let last = 0;
/** How far the phone has put its clock back since the app began. */
let behind = 0;

/** The time in milliseconds, to compare moments while the app runs. It never goes back, though the phone's clock may. */
export function timeNow(): number {
  behind = Math.max(behind, last - Date.now());
  last = Date.now() + behind;
  return last;
}
