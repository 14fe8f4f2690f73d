/*
 * Fills the end screen of a raid level from the current battle, then lets the player go on or
 * leave. ShowImp ranks the heroes, sets the next button, opens waiting rewards and starts the
 * countdown that unlocks the quit button. A captain goes on directly through backToHome. A member
 * first sends JoinWaitRoomCommand, and the JoinWaitRoomEvent that answers decides in followCaptain
 * whether the client moves to the captain's battle. Events can change the next button while the
 * screen is open, and the click handlers read the usable state back from the buttons.
 */
using brav.vrk.account;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.framesynchr.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.mpraid.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.mpraid.e;
using game.ui.uidata.raid;
using static game.ui.uidata.mpraid.MPRaidStringTable;

namespace game.ui.uidata.mpraid.fubenend;

/// <summary>
/// Ends a level of an instance: the team with its medals, the rewards, and the choice between following the captain and going home.
/// </summary>
public sealed class FubenEndUIData : UIBaseData
{
    private const int DELAYSECONDS = 3;
    private const int REWARDS_PER_PAGE = 6;

    private LabelledButton m_quitButton;
    private LabelledButton m_nextButton;
    private Label m_titleLabel;
    private TeamPlayerPingJia m_teamPingJia;
    private PingJiaRoleModel m_pingjiaRoleModel;

    /// <summary>
    /// The null-forgiving reads here and in battle mean that the screen may be used only while
    /// LocalPlayer has both an account and a battle.
    /// </summary>
    private static Account account => LocalPlayer.account!;

    private static AccountTeamRoomControl team => account.teamRoomControl;

    private static Battle battle => LocalPlayer.battle!;

    protected override void Initialize()
    {
        m_quitButton = new LabelledButton(Node.OnClick("Reward", onClickQuit));
        m_nextButton = new LabelledButton(Node.OnClick("Next", onClickNext));
        m_titleLabel = Node.Need<Label>("Title/Label");
        m_teamPingJia = new TeamPlayerPingJia(Node.Need("Team"));
        m_pingjiaRoleModel = new PingJiaRoleModel(Node.Need("Rolemodel"));
        registerEvent<MPRaidEvent>(e => setupNextButton(e.leaveUserID));
        registerEvent<JoinWaitRoomEvent>(e => followCaptain(success: e.code == 0));
        registerEvent<ShowMPRaidRewardEvent>(_ => showRewards());
    }

    protected override void ShowImp()
    {
        List<BattleUnit> heroes = battle.unitPool.findUnits(static unit => unit.isHero());
        // True sorts first in descending order and the sort is stable: if only C of A, B, C
        // returns true from shouldSaveDB, the line-up is C, A, B. TeamPingJiaCalc gets the
        // unsorted list, because the pool order decides its ties.
        List<BattleUnit> lineUp = [.. heroes.OrderByDescending(static hero => hero.shouldSaveDB())];
        m_teamPingJia.show(lineUp, new TeamPingJiaCalc(heroes));
        m_pingjiaRoleModel.show(lineUp);

        var raid = battle.battleBuildParam.body.raid;
        m_titleLabel.Text = MPRaidInfoReader.getInstance().getLevelInfo((uint)raid.raidID, raid.level)!.name;
        initNextButton();
        showRewards();
        Run(updateQuitButton());
    }

    /// <summary>The captain is the player who created the battle.</summary>
    private static bool isCaptian(int userID) => userID == battle.battleBuildParam.createrData.playerID;

    /// <summary>
    /// Runs when the screen is shown and again on ShowMPRaidRewardEvent, so a reward that arrives
    /// late still opens its window.
    /// </summary>
    private static void showRewards()
    {
        if (account.mpraidControl.hasReward())
            RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false);
    }

    /// <summary>Leaves for the camp, or with the team for a new team room.</summary>
    private static void backToHome(bool leaveTeam)
    {
        var floors = FloorInfoReader.getInstance();
        var home = battle.floor.getHomeInfo();
        if (leaveTeam)
            home = floors.getDetailInfo((uint)DIFFICULTY_TYPE.DT_TEAMROOM, home.floor).homeInfo;
        // Must follow the replacement of home above, as the index is looked up for the type and
        // floor of the final destination.
        var option = (byte)floors.getFstAvaliableFloorConfigIndex(home.type, home.floor);

        var center = GameDataCenter.getInstance();
        center.currentDifficulty = (byte)(leaveTeam ? DIFFICULTY_TYPE.DT_LOBBY : DIFFICULTY_TYPE.DT_TEAMROOM);

        // A client that was restarted during the raid has forgotten its id.
        center.raidID = battle.floor.raidID;
        // The floor is passed less one, so a home.floor of 1 is sent as 0.
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam, (int)home.floor - 1, option);
    }

    /// <summary>
    /// A member whose captain has not yet moved on gets the waiting text here, and setupNextButton
    /// unlocks the button when the captain leaves.
    /// </summary>
    private void initNextButton()
    {
        // A captain who breaks the team up names the camp as the next battle, and nobody can follow there.
        if (isCaptian(account.userID) || (team.hasServerBattle() && !team.isTeamBroken()))
            m_nextButton.set(FubenEndContinue, isUsable: true);
        else
            m_nextButton.set(team.isTeamBroken() ? FubenEndBreak : FubenEndWait, isUsable: false);
    }

    private void setupNextButton(int leaveUserID)
    {
        // Other members who leave do not affect where this player can go, so only the captain's
        // departure changes the button.
        if (isCaptian(leaveUserID))
            m_nextButton.set(team.isTeamBroken() ? FubenEndBreak : FubenEndContinue, isUsable: !team.isTeamBroken());
    }

    private IEnumerator<Wait> updateQuitButton()
    {
        m_quitButton.set(isCaptian(account.userID) ? FubenEndLeave.getText() : "", isUsable: false);
        yield return Wait.NextFrame;
        // Shows 3, 2 and 1 for a second each. Until the loop ends the button stays disabled and
        // onClickQuit returns at once.
        for (var left = DELAYSECONDS; left > 0; left--)
        {
            m_quitButton.set(FubenEndHome.format(left), isUsable: false);
            yield return Wait.Seconds(1);
        }
        m_quitButton.set(FubenEndHome.format(""), isUsable: true);
    }

    private void onClickNext()
    {
        // The captain needs no answer from the server to go on. A member only asks here for a
        // place in the next battle, and leaves in followCaptain.
        if (isCaptian(account.userID))
            backToHome(leaveTeam: false);
        else if (m_nextButton.isUsable)
            Requests.send(new JoinWaitRoomCommand(team.getNextBattleID()));
    }

    /// <summary>
    /// Code 0 of the event counts as success. The server and battle come from the team room at that
    /// moment, while a refusal tells the player that the ship has gone and disables the button.
    /// </summary>
    private void followCaptain(bool success)
    {
        if (success)
        {
            Cmd_Frame.unitLeaveBattle.inviteBattle(leaveTeam: false, inviter: 0, team.getNextServer(), team.getNextBattleID());
            return;
        }

        Toast.middle(TheShiphasSetOut, ToastLength.Long);
        m_nextButton.set(FubenEndGone, isUsable: false);
    }

    private void onClickQuit()
    {
        if (!m_quitButton.isUsable)
            return;
        // With the team already broken up there is no membership left to give up, so the
        // confirmation is skipped.
        if (team.isTeamBroken())
        {
            backToHome(leaveTeam: true);
            return;
        }

        CommitTip.confirm(ConfirmExitTeamGoHome, static () => backToHome(leaveTeam: true));
    }

    /// <summary>
    /// Keeps no flag of its own: isUsable reads the Button, so text and state change together
    /// through set. The clicks are registered on the node, and the handlers check isUsable
    /// themselves.
    /// </summary>
    private sealed class LabelledButton(Node go)
    {
        private readonly Button m_button = go.Need<Button>();
        private readonly Label m_label = go.Need<Label>("Label");

        public bool isUsable => m_button.IsEnabled;

        public void set(string? text, bool isUsable)
        {
            m_label.Text = text;
            m_button.IsEnabled = isUsable;
        }
    }
}
