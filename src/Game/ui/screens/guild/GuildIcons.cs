namespace game.ui.uidata.guild;

public static class GuildIcons
{
    public static string spriteOf(int icon) => $"gonghuitubiao_{icon + 1}";
}
