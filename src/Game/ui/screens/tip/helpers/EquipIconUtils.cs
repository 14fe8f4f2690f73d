using Engine.Graphics;

namespace game.ui.uidata.bag;

/// <summary>The symbols of the equipment types.</summary>
public static class EquipIconUtils
{
    // The colours of a suit's pieces that are and aren't worn.
    public static readonly Color SUITACTIVE = ItemUIUtils.hexToColor("65EC17FF");
    public static readonly Color SUITINACTIVE = ItemUIUtils.hexToColor("606060FF");

    /// <summary>By <see cref="EQUIP_TYPE"/>.</summary>
    private static readonly string[] EQUIPICON =
    [
        "UI_W_scj", "UI_W_ssj", "UI_W_bs", "UI_W_ssf", "UI_W_mz", "UI_W_fz",
        "UI_W_dsc", "UI_W_ssc", "UI_W_cb", "UI_W_g", "UI_W_n", "UI_W_jd",
        "equip_xiongjia", "equip_tou", "equip_shou", "equip_yaodai", "equip_xiezi", "equip_xianglian", "equip_jiezhi",
        "UI_W_ld",
    ];

    public static string getSpriteNameByEquipType(EQUIP_TYPE type) => type == EQUIP_TYPE.ET_COUNT ? "" : EQUIPICON[(int)type];
}
