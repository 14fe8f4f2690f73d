namespace Assets.Scripts.game.ui.uidata.achievement;

[Pending]
public sealed class ShenfenBadgeIcon
{
    public static string getBadgeSpriteName(byte card) => "";
}
