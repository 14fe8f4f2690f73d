using Engine;

namespace game.ui.uidata.battle;

/// <summary>The name of a two-sided mechanism, while the hero stands on one of its usable sides.</summary>
public sealed class MechanismHUD(Node go, BattleUIdata battleUI) : EventHUD(go, battleUI)
{
    public override bool handle(BattleUnit unit, BattleUnit hero) =>
        !hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, UNIT_ACTION_TYPE.UAT_CRACK_MECHANISM)
        && !unit.isSleep()
        && (unit.location.position - hero.location.position).sqrMagnitude <= HUDCommonUtils.ReachSq // height counts here
        && unit.asMechanism().crack.getSide(hero) >= 0
        && tryShowOver(unit);
}
