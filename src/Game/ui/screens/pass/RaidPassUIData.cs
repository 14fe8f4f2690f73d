using Assets.Scripts.game.ui.uidata.raid;
using brav.audio;
using brav.vrk.account.e;
using brav.vrk.battle.logic.data.e;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using Engine.Widgets;
using game.ui.uidata.battle;

namespace game.ui.uidata.raid;

/// <summary>
/// Announces that the floor is passed, and records the hero's pass. Once that is done, its button opens the summation or goes home.
/// </summary>
public sealed class RaidPassUIData : UIBaseData
{
    private Label m_home_Label;
    private Label m_textTitle;
    private Label m_textDesc;

    /// <summary>The button's action; null once it has been used.</summary>
    private Action? m_clickListener;

    /// <summary>Runs once the hero's pass has been recorded.</summary>
    private Action? m_passResult;

    protected override void Initialize()
    {
        m_home_Label = Node.OnClick("Home", onClick).Need<Label>("Label");
        m_textTitle = Node.Need<Label>("Context/Title");
        m_textDesc = Node.Need<Label>("Context/Desc");
    }

    protected override void ShowImp()
    {
        var battle = LocalPlayer.battle!;
        var isTeamRaid = (DIFFICULTY_TYPE)battle.floor.difficulty == DIFFICULTY_TYPE.DT_TEAMRAID;
        var hasSummation = isTeamRaid || battle.floor.showBattleEndSummation();
        m_home_Label.Text = hasSummation ? RaidStringTable.EnterSettlement : RaidStringTable.GoHome;
        if (isTeamRaid)
            m_clickListener = enterFuben;
        else
            m_clickListener = hasSummation ? BattleEndUIData.openAfterPass : goHome;

        (m_textTitle.Text, m_textDesc.Text) = RaidPassTexts.of(battle);
        UISfxModule.getInstance().playByName(isTeamRaid ? "raidPass" : "battlePass");
        Node.ReplayTweens();

        // The server has to know of the pass even if the program ends before the player presses the button.
        tryRecordPass();
    }

    protected override void HideImp() => m_clickListener = m_passResult = null;

    private static void enterFuben() => UIModule.getInstance().openOverlay(UIPaths.FUBEN_END);

    private static void goHome() => Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);

    private void onClick()
    {
        if (m_clickListener == null || LocalPlayer.hero is not { } hero)
            return;
        m_passResult = m_clickListener;
        m_clickListener = null;

        if (!tryRecordPass())
            doPassResult();
        InstanceResultCommand.sendFor(hero.getBattle());
    }

    /// <summary>Returns false if the hero's pass has been recorded already, or if it has none.</summary>
    private static bool tryRecordPass()
    {
        if (LocalPlayer.hero?.asHero().passControl.isDue() != true)
            return false;
        Cmd_Frame.sendPass(LocalPlayer.battle!.floor);
        return true;
    }

    private void doPassResult()
    {
        var waiting = m_passResult;
        m_passResult = null;
        waiting?.Invoke();
    }

    [RegisterEvent(typeof(PassInstanceEvent))]
    public sealed class onPassInstanceEvent()
        : ScreenEventHandler<RaidPassUIData, PassInstanceEvent>(static (screen, _) => screen.doPassResult());

    [RegisterEvent(typeof(UpdateBattleDataEvent))]
    public sealed class onUpdateBattleDataEvent()
        : ScreenEventHandler<RaidPassUIData, UpdateBattleDataEvent>(static (screen, e) =>
    {
        if (LocalPlayer.isHero(e.handle))
            screen.doPassResult();
    });
}
