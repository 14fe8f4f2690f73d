using System.Numerics;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.bag;

// What the battle screen asks of the item helpers.
public static partial class BagUIUtils
{
    private static readonly Color GCASHCOLOR = new(227 / 255f, 221 / 255f, 13 / 255f);
    private static readonly Color MCASHCOLOR = new(98 / 255f, 190 / 255f, 1);

    public static Color getCostColor(DRAWING_FORGE_COST_TYPE type) => type switch
    {
        DRAWING_FORGE_COST_TYPE.DFCT_GCASH or DRAWING_FORGE_COST_TYPE.DFCT_TOKEN => GCASHCOLOR,
        DRAWING_FORGE_COST_TYPE.DFCT_MCASH => MCASHCOLOR,
        _ => Color.White,
    };

    /// <summary>Whether a widget can be seen: active, not transparent and not shrunk to nothing.</summary>
    public static bool checkWidget(Widget widget) =>
        widget.IsActiveAndEnabled && widget.Alpha > 0 && Math.Max(widget.Node.LocalScale.X, widget.Node.LocalScale.Y) > 0.0001f;

    [Pending]
    public static string getCombineWeaponTypeSprite(WEAPON_COMBINED_TYPE type) => "";

    [Pending]
    public static void showItemTip(Item item, Vector3 position, BattleUnit? unit, string tipDesc) { }

    [Pending]
    public static void toast(BagControl.BagErrorCode code) { }

    [Pending]
    public static void toastUseItemErrorInfo(BagControl.UseItemErrorCode code, Item? item) { }
}
