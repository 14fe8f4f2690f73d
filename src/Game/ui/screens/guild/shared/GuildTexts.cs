using brav.vrk.common;
using Engine.Widgets;

namespace game.ui.uidata.guild;

/// <summary>Formatting and widget helpers that the guild screens share.</summary>
public static class GuildTexts
{
    public const string NO_VALUE = "--";
    public const float DIMMED = 0.5f;

    public static int rejoinHours => GlobalConfigReader.getInstance().leave_guild_cooldown_time / time.SECS_PER_HOUR;

    public static string titleOf(GuildData guild) => $"{guild.realName} LV{guild.level}";

    public static string positionName(int position) =>
        GuildStringTable.GUILD_POSITION.ElementAtOrDefault(position)?.getText() ?? "";

    public static string dateAndTime(int stamp) => time.toString(stamp, "yyyy-MM-dd  HH:mm:ss");

    /// <summary>Masks the forbidden words in another guild's name.</summary>
    public static string masked(string name) => ForbidWordInfoReader.getInstance().getReplacedForbiddenWord(name);

    /// <summary>Enables or disables a button, and dims its caption with it.</summary>
    public static void setUsable(this Button button, bool isUsable)
    {
        button.IsEnabled = isUsable;
        button.Node.Need<Label>("Label").Alpha = isUsable ? 1 : DIMMED;
    }

    public static void showEmblem(this Sprite sprite, int icon) => sprite.SpriteName = GuildIcons.spriteOf(icon);
}
