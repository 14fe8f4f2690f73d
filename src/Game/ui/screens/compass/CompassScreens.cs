using brav.vrk.battle.logic.taoismCompass.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.taoismCompass;

/// <summary>What the screens of the compass share.</summary>
internal static class CompassScreens
{
    public const string EMPTY_GEM = "KongCao";
    public const string RANDOM_GEM = "Random";

    /// <summary>Returns null for an empty cell or an unknown gem.</summary>
    public static string? findGemIcon(int gem) => GemInfoReader.getInstance().getItem((uint)gem)?.icon;

    /// <param name="fallback">The sprite for a gem without an icon; with null the sprite is hidden.</param>
    public static void showGem(Sprite sprite, int gem, string? fallback = null)
    {
        string? icon = findGemIcon(gem) ?? fallback;
        sprite.Enabled = icon != null;
        if (icon != null)
            ItemUIUtils.setIcon(sprite, icon, UIATLAS_TYPE.UIAT_OTHER);
    }

    public static Sprite[] getSprites(Node parent) => [.. parent.Children.Select(static child => child.Need<Sprite>())];

    /// <summary>Shows the tip of a gem or an ability; id 0 hides all tips.</summary>
    public static void showTip(Tip type, int id, Node anchor)
    {
        if (id == 0)
            BagUIUtils.hideTip();
        else if (LocalPlayer.hero is { } hero)
            BagUIUtils.showTip(type, id, anchor.WorldPosition, hero);
    }

    public static bool isOwn(GemRevertEvent e) => e.playerUnitId == LocalPlayer.account?.userID;
}
