/*
 * In each frame reset comes first, then handle for each unit, then hideInactive, which hides the
 * HUDs that no unit took. A unit gets its bars whether or not the hero can interact with it, so
 * hudNotice can be set even when handle returns false.
 */
using System.Diagnostics.CodeAnalysis;

namespace game.ui.uidata.battle;

/// <summary>For heroes, monsters, pets and NPCs. Only NPCs can be interacted with.</summary>
public sealed class CreatureHUDPool(CreatureHUD template, int size) : HUDPool<CreatureHUD>(template, size)
{
    public override bool handle(BattleUnit unit, BattleUnit hero, [NotNullWhen(true)] out IHudNotice? hudNotice)
    {
        var hud = placeOver(unit);
        hudNotice = null;
        if (hud == null)
            return false;
        hudNotice = hud;

        hud.setData(unit, showsHp: unit != hero);
        if (canTalkTo(unit, hero))
        {
            hud.setName(unit.displayName(), CreatureHUD.NAME_NORMAL);
            // The friend teleport shows its name to any hero who could talk to it, but only its
            // creator can use it, and only while it isn't asleep.
            return unit.id != GlobalConfigReader.getInstance().friend_teleport || isOwnTeleport(unit, hero);
        }
        // Passing null clears the name that a previous unit left on this HUD.
        hud.setName(unit.isHero() && hero.asHero().team.isTeamMate(unit) ? unit.nickname() : null, CreatureHUD.NAME_TEAM);
        return false;
    }

    private static bool canTalkTo(BattleUnit unit, BattleUnit hero) =>
        (UNIT_TYPE)unit.type is UNIT_TYPE.HT_NPC or UNIT_TYPE.HT_ENERGY_FOUNTAIN
        && !unit.isDead()
        && unit.ability.getForbidAbility(FORBID_ABILITY_TYPE.FAT_DIALOG) == 0
        && BattleUINpcUtils.checkTriggerRaidus(unit, hero);

    private static bool isOwnTeleport(BattleUnit teleport, BattleUnit hero) =>
        !teleport.isSleep() && teleport.camp.getCreater(recursively: false)?.handle == hero.handle;
}
