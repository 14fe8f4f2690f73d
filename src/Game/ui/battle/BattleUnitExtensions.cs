namespace game.ui.uidata.battle;

/// <summary>What the screens ask about a unit.</summary>
internal static class BattleUnitExtensions
{
    public static bool isOfType(this BattleUnit unit, UNIT_TYPE type) => unit.type == (byte)type;

    /// <summary>Returns the name of the hero's player; empty for a unit that isn't a hero.</summary>
    public static string nickname(this BattleUnit? unit) =>
        (unit?.isHero() == true ? (string?)unit.asHero().charDetailData.nickname : null) ?? "";

    public static string displayName(this BattleUnit unit) => unit.getKindName()?.getText() ?? "";
}
