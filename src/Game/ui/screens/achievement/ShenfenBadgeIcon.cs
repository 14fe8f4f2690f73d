namespace Assets.Scripts.game.ui.uidata.achievement;

public static class ShenfenBadgeIcon
{
    /// <summary>By season card. The apprentice card and the twilight card share a badge.</summary>
    public static readonly IReadOnlyList<string> SpriteNames =
        ["", "UI_Xunzhang_01", "UI_Xunzhang_02", "UI_Xunzhang_02", "UI_Xunzhang_03"];

    public static string getBadgeSpriteName(byte card) => SpriteNames[card];
}
