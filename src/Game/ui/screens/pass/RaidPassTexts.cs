/*
 * Chooses the title and description for a passed floor by its difficulty. Hunts and activities add
 * a second line to the title, and endless floors also describe the time used and a new record. The
 * texts are read from the current battle and LocalPlayer.
 */
using brav.vrk.battle.logic.room.etc;

namespace game.ui.uidata.raid;

/// <summary>What the screen of a passed floor says, by the kind of floor.</summary>
internal static class RaidPassTexts
{
    /// <summary>
    /// A hunt without an entry in the table keeps its title, with an empty second line.
    /// </summary>
    public static (string? title, string description) of(Battle battle) => (DIFFICULTY_TYPE)battle.floor.difficulty switch
    {
        DIFFICULTY_TYPE.DT_HUNT =>
            ($"{BaseRaidStringTable.PASSED}\n{HuntingInfoReader.getInstance().getItem(battle.floor.raidID)?.name}", ""),
        DIFFICULTY_TYPE.DT_CHALLENGE => ofEndless(battle),
        DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE => ($"{BaseRaidStringTable.PASSED}\n{placeIn(battle)}", ""),
        _ => (BaseRaidStringTable.PASSED, ""),
    };

    private static (string title, string description) ofEndless(Battle battle)
    {
        var floor = battle.floor;
        var info = EndlessInfoReader.getInstance().getItem(floor.raidID);
        debuger.assert(info != null, $"endlessInfo is null, raidID = {floor.raidID}");
        debuger.assert(LocalPlayer.account != null, "account is null");

        var records = LocalPlayer.account.wujinControl;
        // The time of the last kill, which the server records. The floor itself is passed a moment later.
        var seconds = LocalPlayer.hero!.asHero().passControl.body.challenge.useTime;
        var note = "";
        // At most one note appears, and a new highest floor goes before a new best time. Missing
        // data counts as checkpoint 0. With checkpoint 4, floor 5 is a new highest. With
        // checkpoint 5 and a best of 80 on floor 3, 75 seconds is a record and 80 is not.
        if ((records.getEndlessData()?.currentData.checkPoint ?? 0) < floor.raidID)
            note = $"({BaseRaidStringTable.REFRESHIHIGHRECORD})";
        else if (records.getPassData(floor.raidID) is not { } best || seconds < best.usedTime)
            note = $"({BaseRaidStringTable.REFRESHICARDRECORD})";
        return ($"{info.name} {BaseRaidStringTable.PASSCARD}", $"{BaseRaidStringTable.USEDTIME}{time.getTimeStr(seconds)} {note}");
    }

    /// <summary>
    /// Uses the rank of the local player's hero, so rank 2 reads "第2名".
    /// </summary>
    private static string placeIn(Battle battle) =>
        StringTable.getText("第{0}名").format(battle.activityBattleScoreBattleControl.getRank(LocalPlayer.hero!.handle));
}
