using System.Diagnostics.CodeAnalysis;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr.command;
using Engine;
using game.ui.common;

namespace game.ui.uidata.battle;

/// <summary>The name of a boss's remains; touching it asks to explore them.</summary>
public sealed class ZongZiHUD(Node go, BattleUIdata battleUI) : NameHUD<ZongZiHUD>(go, battleUI)
{
    private static readonly LangText ZONGZI_POSTFIX = StringTable.getText("{0}遗骸");
    private static readonly LangText DEFAULT_NAME = StringTable.getText("怪物遗骸");

    public static void exploreRemains(Handle handle)
    {
        if (LocalPlayer.hero is not { } hero || hero.getBattle().unitPool.findActiveObject(handle) is not { } remains
            || bossOf(remains) is not { } boss)
            return;

        var times = hero.asHero().bopi.times;
        var placesNeeded = GlobalConfigReader.getInstance().bopi_bag_require_count;
        if (times == 0)
            Toast.low(StringTable.getText("探索次数已用完"));
        else if (hero.asHero().bag.getFreeCount() < placesNeeded)
            Toast.low(StringTable.getText("探索时需要有{0}个背包空位").format(placesNeeded));
        else
            askToExplore(handle, boss, times);
    }

    public override ZongZiHUD clone() => new(copyWidgets(), getBattleUI());

    public void setData(BattleUnit remains)
    {
        if (remains.handle == m_handle)
            return;
        var name = bossOf(remains) is { } boss
            ? WidgetExtensions.formatted(ZONGZI_POSTFIX, boss.name.getText())
            : DEFAULT_NAME.getText();
        showName(remains, name, m_label.Color);
    }

    protected override void onClick(BattleUnit hero) => exploreRemains(m_handle);

    private static UnitInfo? bossOf(BattleUnit remains) =>
        UnitReader.getInstance().getItem(remains.asCarcass().bossDeadInfo.bossID);

    private static void askToExplore(Handle remains, UnitInfo boss, int times)
    {
        var question = StringTable.getText("确定探索 {0} ?\n[80DFFFFF]剩余探索次数 {1}[-]");
        CommitTip.confirm(question.format(boss.name.getText(), times), () => Cmd_Frame.sendBoPi(remains));
    }
}

public sealed class ZongZiHudPool(ZongZiHUD template, int size, NamePlaces names) : HUDPool<ZongZiHUD>(template, size)
{
    public override bool handle(BattleUnit unit, BattleUnit hero, [NotNullWhen(true)] out IHudNotice? hudNotice)
    {
        var hud = !isExhausted(unit, hero) && HUDCommonUtils.isInPickRange(unit, hero) ? placeOver(unit) : null;
        hud?.setData(unit);
        hud?.settle(names);
        hudNotice = hud;
        return hudNotice != null;
    }

    private static bool isExhausted(BattleUnit remains, BattleUnit hero) =>
        (remains.asCarcass().getBoPiConfigByHandle(hero.handle)?.count ?? 0)
            >= DifficultyConfigInfoReader.getInstance().getItem(hero.getBattle().floor.difficulty)?.boPiTimes;
}
