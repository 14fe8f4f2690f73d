/*
 * Works out whether a gem placed at an altar may be taken back, from the day's recorded uses, the
 * month card and the current floor. The code here only reads; the gem itself goes back through
 * revert.
 */
using brav.vrk.account;
using brav.vrk.pay;

public static partial class ProtoC
{
    // The signed-in account's daily take-backs. For screens only, because the results differ between clients.
    public partial class TaoismCompassControl
    {
        private static Account? account => GameDataCenter.getInstance().currentAccount;

        public int getRevertCount() => (int)(account?.dailyRecordControl.getTimesByType(DAILY_TYPE.DT_TAOISM_REVERT_COUNT) ?? 0);

        /// <summary>How many take-backs are left today.</summary>
        public int getLastRevertCount()
        {
            if (account == null)
                return 0;
            var config = GlobalConfigReader.getInstance();
            bool hasMonthCard = RealMonthCardControl.isActive(account.realMonthCardControl.getSingleMonthYueka());
            int allowance = hasMonthCard ? config.taoism_revert_count_VIP : config.taoism_revert_count;
            // More uses than the allowance give a negative number, which checkCanRevert treats
            // like 0.
            return allowance - getRevertCount();
        }

        public bool checkCanRevert()
        {
            if (BattleModule.getInstance().getBattle()?.floor is not { } floor)
                return false;
            // The floor limit applies to normal difficulty only, and the floor equal to it already
            // passes.
            bool isTooEarly = floor.isNormalDifficult() && floor.currentFloor < GlobalConfigReader.getInstance().taoism_revert_floor;
            return !isTooEarly && getLastRevertCount() > 0;
        }
    }
}
