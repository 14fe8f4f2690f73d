using brav.vrk.battle.logic.skill.etc;

namespace game.ui.common;

public static partial class BattleUIUtils
{
    /// <summary>Returns a skill's cooldown in milliseconds for display, or -1 for an unknown skill.</summary>
    // Spends no ability: opening a tip on one client must not change the battle.
    public static int getUnitSkillCD(BattleUnit? hero, uint skillID) =>
        SkillReader.getInstance().getItem((ushort)skillID)?.getInfo() is { } info
            ? hero?.skill.getCooldown(info, autoReduce: false) ?? (int)info.coolDown
            : -1;
}
