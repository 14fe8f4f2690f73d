using Engine;

namespace game.ui.uidata.battle;

/// <summary>The name of a dead teammate in reach; touching it starts the revival.</summary>
public sealed class FriendHUD(Node go, BattleUIdata battleUI) : EventHUD(go, battleUI)
{
    public override bool handle(BattleUnit unit, BattleUnit hero) =>
        HUDCommonUtils.isWithin(unit, hero, HUDCommonUtils.ReachSq) && tryShowOver(unit);

    public override void setData(BattleUnit unit) => showName(unit, unit.nickname(), CreatureHUD.NAME_TEAM);

    protected override void onClickFunc(BattleUnit hero, BattleUnit unit) =>
        BattleUIFriendUtils.sendSaveFriend(hero.getBattle(), unit.handle);
}
