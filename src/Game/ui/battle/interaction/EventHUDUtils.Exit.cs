/*
 * Takes a hero from the use of an exit to the command that leaves the floor. useExit checks the
 * seal and the team's roll, doExit checks the time limit and then chooses between a team, a cached
 * invitation and a hero alone, and doExitEvent handles the last case. The dialogs answer later,
 * when the hero or the team may have changed, so their callbacks keep only the floor number and
 * look up the rest again.
 */
using brav.review;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr.command;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.selectPlayMode;

namespace game.ui.uidata.battle;

// Leaving a floor through its exit.
public static partial class EventHUDUtils
{
    /// <summary>Returns false, with a toast, while the hero's team rolls for items.</summary>
    public static bool checkTeamCondition(BattleUnit hero)
    {
        // A hero without a team does not match the pattern and may leave.
        if (hero.asHero().team.getTeam() is not { isRolling: true })
            return true;
        Toast.middle(StringTable.getText("小队道具分配中..."));
        return false;
    }

    /// <summary>
    /// The seal is checked first, and a sealed exit skips the team check, so the player gets at
    /// most one of the two messages.
    /// </summary>
    public static bool checkExitCondition(BattleUnit hero, BattleUnit exit) =>
        checkWarningCondition(hero, exit) && checkTeamCondition(hero);

    /// <summary>Checks the floor's time limit and the team, asks for any confirmation, and leaves.</summary>
    public static void doExit(Battle battle, BattleUnit exit, BattleUnit hero)
    {
        // The order of the cases matters: the time limit holds for everyone, and the invitation
        // cache is read only for a hero without a team.
        var secondsLeft = getSecondsUntilExit(battle);
        var teamControl = hero.asHero().team;
        if (secondsLeft > 0)
            Toast.middle(HUDStringTable.exitTimeLimit.format(secondsLeft));
        else if (teamControl.getTeam() is { } team)
            askTeam(battle, team);
        else if (teamControl.haveGoTogetherInviteCache())
            askToWait(battle, teamControl);
        else
            doExitEvent(battle, exit, hero);
    }

    public static void doExitEvent(Battle battle, BattleUnit exit, BattleUnit hero)
    {
        // Only the last branch sends a command. In the lobby, or when a review is due, this use of
        // the exit just opens a screen.
        if (battle.floor.isLobby())
            openPlayModes(exit);
        else if (shouldAskForReview(battle.floor, hero))
            screens.open(UIPaths.GUIDE_COMMENT);
        else
            Cmd_Frame.sendUnitPrepareExit();
    }

    private static void openPlayModes(BattleUnit exit)
    {
        var args = new SelectPlayModeUIData.Params(exit.handle, SelectPlayModeUIData.EnterHoleMode.EnterHole);
        screens.openOverlay(UIPaths.SELECT_PLAY_MODE, args);
    }

    private static void useExit(BattleUnit hero, BattleUnit exit)
    {
        var battle = hero.getBattle();
        // On the summary floor of a guild battle the end screen comes up at once, without the
        // seal, roll and time checks.
        if (battle.floor.isGuildBattle()
            && battle.floor.currentFloor == GlobalConfigReader.getInstance().guild_battle_summary_floor)
            BattleUIUtils.showBattleEnd(BattleEndUIData.EndType.GuildBattleContinue);
        else if (checkExitCondition(hero, exit))
            doExit(battle, exit, hero);
    }

    private static long getSecondsUntilExit(Battle battle)
    {
        var info = FloorInfoReader.getInstance().getDetailInfo(battle.floor.difficulty, (uint)battle.floor.currentFloor);
        long frameLength = battle.frame.m_frameDelta;
        // Turns the limit into frames and subtracts those already played. A frame length of 0
        // counts as no limit and avoids a division by zero.
        var framesLeft = frameLength == 0 ? 0 : info.exitLimitTime * 1000L / frameLength - battle.frame.getCurrentFrame();
        // The added 1 keeps the result above 0 until the limit is reached, which doExit relies on.
        // With 50 ms frames and a limit of 10 s, the exit opens at frame 200: frame 150 gives 2500
        // / 1000 + 1 = 3, frame 199 gives 1 and frame 200 gives 0.
        return framesLeft > 0 ? frameLength * framesLeft / 1000 + 1 : 0;
    }

    private static void askTeam(Battle battle, Team team)
    {
        // Copied now, so that goNext gets the floor on which the question was asked, even if the
        // battle has moved on by the time of the answer.
        var floor = battle.floor.currentFloor;
        // With a member behind, the team can't be invited; the only offer is to go on alone.
        if (findMemberBehind(battle, team) is { } member)
        {
            CommitTip.confirm(describeMemberBehind(battle, member), () => goOnAlone(floor));
            return;
        }

        CommitTip.choose(StringTable.getText("是否邀请队友？"), invites =>
        {
            if (invites)
                inviteTeamToExit();
            else
                goOnAlone(floor);
        });
    }

    /// <summary>The team may have broken up while the confirmation was open.</summary>
    private static void inviteTeamToExit()
    {
        if (LocalPlayer.hero?.asHero().team is not { } control)
            return;
        // Without a team no command is sent, and the toast depends on whether an invitation to go
        // together is cached.
        if (control.getTeam() != null)
            Cmd_Frame.sendUnitPrepareExit();
        else
            Toast.middle(StringTable.getText(control.haveGoTogetherInviteCache() ? "队友正在开启战场" : "队友独自离开，邀请失败"), ToastLength.Long);
    }

    /// <summary>At the top difficulty a team may only go on to floors that all members have reached.</summary>
    private static BattleUnit? findMemberBehind(Battle battle, Team team)
    {
        var difficulty = battle.floor.difficulty;
        var floor = battle.floor.currentFloor;
        // The rule is dropped unless this is a team adventure at the top difficulty and the next
        // floor is not listed in the reader. On floor 4, the reader is asked about floor 5.
        if (!battle.battleBuildParam.isTeamAdventure() || !BattleUIUtils.checkIsTopDifficult(difficulty)
            || RejectUploadFloorReader.getInstance().checkContent(difficulty, (byte)(floor + 1)))
            return null;
        // Members without an active unit are skipped and so can't hold the team back. The first
        // one who fails checkMaxFloor is returned, and it may be the local player.
        return team.members.Select(battle.unitPool.findActiveObject)
            .FirstOrDefault(member => member != null && !member.asHero().exitControl.checkMaxFloor(difficulty, floor));
    }

    private static string describeMemberBehind(Battle battle, BattleUnit member)
    {
        // The local player is addressed directly. Another player's nickname is escaped, so that
        // characters in it are not read as markup.
        var who = member.playerID == battle.localPlayerID
            ? StringTable.getText("你当前层数：").getText()
            : Markup.Escape(member.nickname()) + StringTable.getText("当前层数：");
        return $"{who}{battle.floor.currentFloor}\n{StringTable.getText("未达到组队下层条件，")}\n{StringTable.getText("确认是否独自下层")}";
    }

    private static void askToWait(Battle battle, UnitTeamControl control)
    {
        var floor = battle.floor.currentFloor;
        // The timeout only changes the wording of the question; both answers do the same in either
        // case.
        var isOverdue = control.checkWaitTeammateTimeOut(
            GlobalConfigReader.getInstance().wait_inviteNextfloor_timeout, control.getFirstCache());
        CommitTip.choose(StringTable.getText(isOverdue ? "队友开启战场可能失败，是否继续等待" : "队友正在开启战场，是否等待队友"), waits =>
        {
            // Waiting needs no command, so only a refusal does anything.
            if (!waits)
                goOnAlone(floor);
        });
    }

    /// <summary>A roll may have begun while the question was open.</summary>
    private static void goOnAlone(int floor)
    {
        // Sends nothing if there is no local hero any more.
        if (LocalPlayer.hero is { } hero && checkTeamCondition(hero))
            Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: true, floor, optionIndex: -1);
    }

    /// <summary>
    /// Needs a review not yet given, a floor that the reader names, and at least one counted piece
    /// of equipment, whether in the bag or worn.
    /// </summary>
    private static bool shouldAskForReview(FloorControl floor, BattleUnit hero) =>
        !ReviewModule.getInstance().hasReviewed
        && GuideCommentInfoReader.getInstance().shouldCheckGuideComment(floor.difficulty, (uint)floor.currentFloor)
        && hero.asHero().bag.getItemCount(ITEM_TYPE.IT_EQUIP, ITEM_QUALITY_TYPE.NORMAL, false)
            + hero.equip.getItemCount(ITEM_TYPE.IT_EQUIP, ITEM_QUALITY_TYPE.NORMAL, false) > 0;
}
