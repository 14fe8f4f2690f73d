using Assets.Scripts.game.ui.uidata.battle;
using brav.conf;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.floor;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.raid;
using game.ui.uidata.wujin;
using static game.ui.uidata.battle.BattleEndUIData;

namespace game.ui.uidata.battle;

/// <summary>Tells why the hero's battle is over, and offers summation, revival and the floor's guide.</summary>
internal sealed class DeathPanel
{
    private readonly Node m_node;
    private readonly Node m_lamp;
    private readonly Label m_lblLabel;
    private readonly Label m_lblExplain;
    private readonly Label m_lblDefeated;
    private readonly Label m_lblBigword;
    private readonly Label m_lblSummationButton;
    private readonly List<KeyTouch> m_summationKeys = [];
    private readonly Node m_floorGuideButton;
    private readonly Grid m_buttonGrid;
    private EndType m_endType;
    private BattleUnit? m_hero;
    private string? m_floorGuideUrl;

    public DeathPanel(Node node, Action onClickSummation)
    {
        m_node = node;
        m_lamp = node.Need("Lamp");
        m_lblLabel = node.Need<Label>("label");
        m_lblExplain = node.Need<Label>("explain");
        m_lblDefeated = node.Need<Label>("label_defeated");
        m_lblBigword = node.Need<Label>("Bigword");
        m_buttonGrid = node.Need<Grid>("ButtonGroup");
        m_lblSummationButton = node.OnClick("ButtonGroup/SummationButton", onClickSummation).Need<Label>("Label");
        m_lblSummationButton.Node.Parent!.GetAll(m_summationKeys);
        m_floorGuideButton = node.OnClick("ButtonGroup/FloorGuideButton", () => Browser.Open(m_floorGuideUrl!));
        reviveButton = new ReviveButton(node.Need("ButtonGroup/ReviveButton"));
    }

    public ReviveButton reviveButton { get; }

    private bool isDead => m_endType is EndType.Dead or EndType.WujinDead;

    public void show(EndType type, BattleUnit? hero)
    {
        m_endType = type;
        m_hero = hero;
        m_node.Active = true;
        m_lamp.Active = isDead;
        m_floorGuideUrl = findFloorGuide();
        m_floorGuideButton.Active = !string.IsNullOrEmpty(m_floorGuideUrl);
        reviveButton.show(type == EndType.Dead ? hero : null);
        m_buttonGrid.Reposition();

        var tips = DeathTipInfoReader.getInstance().getAllItem();
        m_lblBigword.Node.Active = isDead && tips.Count > 0;
        if (m_lblBigword.Node.Active)
            m_lblBigword.Text = tips.GetAt(World.Random.Next(tips.Count)).Value.tip;
        m_node.ReplayTweens();
    }

    public void hide() => m_node.Active = false;

    public void updateExplainText(FloorControl floor)
    {
        string murderer = m_hero?.asHero().battleDataControl.mudererName ?? "";
        m_lblDefeated.Node.Active = m_endType == EndType.Dead && murderer.Length > 0;
        m_lblDefeated.Text = BattleEndStringTable.YouAreWhoDefeated.format(Markup.Escape(murderer));

        // Teammates may have reached a new record since the hero fell.
        if (m_endType == EndType.WujinDead)
            m_endType = BattleEnding.getEndlessEnd(floor);
        var isHelpNear = canTeamMateHelp();
        (m_lblLabel.Text, m_lblExplain.Text) = isHelpNear
            ? (BattleEndStringTable.NearDeath, BattleUIUtils.isMagicGasChange(m_hero) ? "" : BattleEndStringTable.NeedTeamMateHelp)
            : getTexts(floor);
        m_lblSummationButton.Text = floor.showBattleEndSummation()
            ? BattleEndStringTable.Accounting
            : BattleEndStringTable.BackToHome;

        // No key may waste a revival, a victory of the team, or a place in a contest.
        m_summationKeys.ForEach(key => key.Enabled = !reviveButton.isOffered && !isHelpNear && !canRivalWin(floor));
    }

    private static string wujinDeadText(FloorControl floor, int subItem, string? outcome) =>
        $"{WuJinUIStringTable.getLevelCombinedName(floor.raidID, subItem)} {outcome}";

    private (string? title, string? explanation) getTexts(FloorControl floor) => m_endType switch
    {
        EndType.Dead => (BattleEndStringTable.ChallengeFailure, BattleEndStringTable.ItemNoBind),
        EndType.Pass => (BattleEndStringTable.CheckPointEnd, BattleEndStringTable.ItemNoBind),
        EndType.Home => (BattleEndStringTable.Leave, BattleEndStringTable.ItemNoBind),
        EndType.WujinDead =>
            (BaseRaidStringTable.DEAD, wujinDeadText(floor, floor.subItem + 1, BaseRaidStringTable.CHALLENGEFAILED)),
        EndType.WujinDead_SubRefresh =>
            (BaseRaidStringTable.REFRESHIHIGHRECORD, wujinDeadText(floor, floor.subItem, BaseRaidStringTable.PASSCARD)),
        _ => ("", BattleEndStringTable.ItemNoBind),
    };

    /// <summary>In a raid, the others can also win for a hero whom magic gas has taken out of the team.</summary>
    private bool canTeamMateHelp() => m_endType is EndType.Dead or EndType.WujinDead or EndType.WujinDead_SubRefresh
        && m_hero is { } hero && !hero.isEnterSummation()
        && hasOther(mate => !mate.isDead() && (mate.getBattle().floor.isRaid() || hero.asHero().team.isTeamMate(mate)));

    /// <summary>Whether a contest can still end with a place for the dead hero. A dead rival counts, because he can revive.</summary>
    private bool canRivalWin(FloorControl floor) =>
        m_endType == EndType.Dead && floor.isActivityLevel() && hasOther(static rival => !rival.isEnterSummation());

    private bool hasOther(Predicate<BattleUnit> isWanted) => m_hero?.getBattle().unitPool.findFirstUnit(
        unit => unit != m_hero && unit.isHero() && unit.location.isInMap && isWanted(unit)) != null;

    private string? findFloorGuide()
    {
        var isOffered = GMConfig.Instance.isSarvidoChannel() && isDead && !BattleUIUtils.isMagicGasChange(m_hero);
        return isOffered && LocalPlayer.battle?.floor is { } floor
            ? FloorGuideInfoReader.getInstance().findGuideUrl(floor.difficulty, (uint)floor.currentFloor)
            : null;
    }
}
