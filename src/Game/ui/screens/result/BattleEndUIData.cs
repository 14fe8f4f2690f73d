using Assets.Scripts.game.ui.uidata.battle;
using brav.audio;
using brav.vrk.battle.logic.action.e;
using brav.vrk.battle.logic.data.e;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.team.e;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.battle;

/// <summary>
/// The end of the hero's part in a battle, which goes on underneath: first the death panel with revival, then the summation
/// with its rewards, one of which is to soul-bind a piece of equipment.
/// </summary>
public sealed partial class BattleEndUIData : UIBaseData
{
    /// <summary>The argument that the screen is opened with.</summary>
    public enum EndType
    {
        Dead,
        Pass,
        Home,
        WujinDead,
        WujinDead_SubRefresh,
        GuildBattleContinue,
        GuildBattleEnd,
        Count,
    }

    private const int GUILD_BATTLE_BONUS_FLOOR = 9;

    private Node m_shade;
    private DeathPanel m_death;
    private SummationPanel m_summation;
    private SoulBindPanel m_soulBind;
    private BattleUnit? m_hero;
    private EndType m_endType;
    private TaskRun? m_deadTextRoutine;

    /// <summary>Opens the screen for a passed floor. For a dead hero it is open already, below the pass screen.</summary>
    public static void openAfterPass()
    {
        var screens = UIModule.getInstance();
        if (screens.getUIData<BattleEndUIData>() is { } open)
        {
            open.args = EndType.Pass;
            screens.close(UIPaths.RAID_PASS);
        }
        else
        {
            BattleUIUtils.showBattleEnd(EndType.Pass);
        }
    }

    protected override void Initialize()
    {
        m_shade = Node.Need("Shade");
        m_death = new DeathPanel(Node.Need("DeadUI"), onClickSummation);
        m_summation = new SummationPanel(this, Node.Need("SummationUI"), onClickHome, onClickContinue);
        m_soulBind = new SoulBindPanel(this, Node.Need("SummationUI/SoulBind"), m_summation);
        m_summation.homeButton.OnClick("Keys", onPressKey);
        registerEvent<BattleReviveCommandFinishEvent>(m_death.reviveButton.onBattleReviveCommandFinish);

        // At the exit of a guild battle, the hero can be killed while this screen is open. He is revived automatically.
        registerEvent<GuildBattleHeroDeadEvent>(_ => closeSelf());
    }

    protected override void ShowImp()
    {
        debuger.assert(LocalPlayer.battle != null, "battle is null");
        m_endType = (EndType)args!;
        m_hero = LocalPlayer.hero;
        m_summation.reset();
        m_soulBind.reset(m_hero);
        m_shade.ReplayTweens();
        m_death.show(m_endType, m_hero);
        if (m_endType is EndType.Dead or EndType.WujinDead or EndType.WujinDead_SubRefresh)
            UISfxModule.getInstance().playByName("deadUI");
        m_deadTextRoutine = Run(updateDeadText());
        LocalPlayer.character?.challengeRoomControl.clearRoom();
    }

    protected override void HideImp() => m_soulBind.close();

    private static void onClickContinue() =>
        CommitTip.confirm(BattleEndStringTable.isContinue, static () =>
            Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: true, GUILD_BATTLE_BONUS_FLOOR, optionIndex: 0));

    private void backToLobby()
    {
        m_summation.stopCountUp();
        var center = GameDataCenter.getInstance();
        if (LocalPlayer.battle?.floor.isNormalLevel() == true)
            center.currentCharacter?.charData.updateMaxFloor(center.currentDifficulty, center.currentFloorLevel);
        Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
    }

    /// <summary>Follows the battle: teammates may die, or pass the floor.</summary>
    private IEnumerator<Wait> updateDeadText()
    {
        while (LocalPlayer.battle is { } battle)
        {
            m_death.updateExplainText(battle.floor);

            // The first run is inside ShowImp, where no other window can be opened yet.
            yield return shouldAnnouncePass() ? Wait.NextFrame : Wait.Seconds(1);
            if (shouldAnnouncePass())
                UIModule.getInstance().openOverlay(UIPaths.RAID_PASS);
        }

        bool shouldAnnouncePass() => m_endType != EndType.Pass && LocalPlayer.battle?.floor.isPassed == true;
    }

    private void onClickSummation()
    {
        // It would end the run of a hero who has just paid to go on.
        if (m_death.reviveButton.isPending)
            return;

        if (m_hero == null || m_hero.isEnterSummation())
            showResult();
        else
            m_hero.tryEnterSummation();
    }

    private void onClickHome()
    {
        if (m_soulBind.canBind)
            CommitTip.confirm(BattleEndStringTable.WhetherGiveUpBindEquip, backToLobby);
        else
            backToLobby();
    }

    /// <summary>Leads home too, but by way of the soul bind, which no series of keys can give up.</summary>
    private void onPressKey()
    {
        if (!m_soulBind.hasChoice)
            backToLobby();
        else if (!m_soulBind.tryOffer())
            CommitTip.confirmByTouch(BattleEndStringTable.WhetherGiveUpBindEquip, backToLobby);
    }

    private void showResult()
    {
        m_deadTextRoutine?.Stop();
        m_death.hide();
        if (m_hero?.getBattle()?.floor.showBattleEndSummation() == true)
            m_summation.show(m_endType, m_hero);
        else
            Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
    }

    private bool isShownFor(Handle unit) => shown && m_hero?.handle == unit;

    [RegisterEvent(typeof(UnitReviveEvent))]
    public sealed class onUnitReviveEvent() : ScreenEventHandler<BattleEndUIData, UnitReviveEvent>(static (screen, e) =>
    {
        if (screen.isShownFor(e.unit.handle))
            screen.closeSelf();
    });

    [RegisterEvent(typeof(UpdateBattleDataEvent))]
    public sealed class onUpdateBattleDataEvent()
        : ScreenEventHandler<BattleEndUIData, UpdateBattleDataEvent>(static (screen, e) =>
    {
        if (screen.isShownFor(e.handle))
            screen.showResult();
    });
}
